import type { Place } from './coordinates'
import { toGcj02 } from './coordinates'
import { Failure } from '../failure'

/** Where the device is, in the degrees of Chinese maps. */
export const devicePosition = (): Promise<Place> => new Promise((resolve, reject) => {
  const refuse = () => reject(new Failure('请检查是否开启定位权限'))
  // Browsers have it only on pages that came over https.
  if (!navigator.geolocation)
    return refuse()
  navigator.geolocation.getCurrentPosition(({ coords }) => resolve(toGcj02(coords)), refuse, { timeout: 10_000, maximumAge: 60_000 })
})
