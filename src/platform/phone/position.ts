import type { Place } from './coordinates'
import { toGcj02 } from './coordinates'
import { Failure } from '../failure'

/** Where the device is, in the degrees of Chinese maps. */
export const devicePosition = (): Promise<Place> => new Promise((resolve, reject) => {
  const refuse = () => reject(new Failure('请检查是否开启定位权限'))
  // A page that did not come over a safe line has no such thing.
  if (!navigator.geolocation)
    return refuse()
  navigator.geolocation.getCurrentPosition(({ coords }) => resolve(toGcj02(coords)), refuse, { timeout: 10_000, maximumAge: 60_000 })
})
