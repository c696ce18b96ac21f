import { promiseTimeout } from '@vueuse/core'
import { inBrowser } from '@/platform/phone/device'
import { storage } from '../storage'
import { store } from '../store'

/** (ms) By then a call has reached the server or never will. */
const longest = 60_000

/** (ms) The server may still be at it when the line has broken, or the app has been ended. */
export const afterBreak = 7000

/** The browser gives them only to addresses that begin with https, and to localhost. */
const hasLocks = () => 'locks' in navigator

/** Lets the tabs of a browser wait for each other: a tab that is closed gives its locks back, from a frozen one they are taken. */
export async function withTabLock<Result>(name: string, mode: LockMode, step: () => Promise<Result>): Promise<Result> {
  // On phones there are no other tabs, and a lock would hold each call back until the new page is drawn.
  if (!inBrowser || !hasLocks())
    return step()
  let result: Promise<Result> | undefined
  const begin = () => result = step()
  const patience = new AbortController()
  setTimeout(() => patience.abort(), longest)
  await navigator.locks.request(name, { mode, signal: patience.signal }, begin)
    // Several may lose patience at once, and take the turn from each other: what has begun goes on.
    .catch(() => result ?? navigator.locks.request(name, { steal: true }, begin))
    .catch(() => {})
  return result ?? step()
}

/**
 * What has been begun for the served customer and has not ended, in whichever tab. The server does it for whom it serves by
 * then, so nobody else may be announced before. The phone remembers it: the app may be ended meanwhile, and started again.
 */
export const onItsWay = () => storage.get('onItsWay') ?? []

export const isAnnouncementOnItsWay = () => onItsWay().some(({ buyer }) => buyer === undefined)

const keep = (calls: ReturnType<typeof onItsWay>) => storage.set('onItsWay', calls.length ? calls : undefined)

function forget(id: string) {
  const others = onItsWay().filter(call => call.id !== id)
  if (others.length < onItsWay().length)
    keep(others)
}

/** Counts as on its way until it has ended. */
export function followToItsEnd<Call extends Promise<unknown>>(call: Call, isAnnouncement = false): Call {
  const id = String(Math.random())
  const ended = Promise.race([call.catch(() => promiseTimeout(afterBreak)), promiseTimeout(longest)]).then(() => forget(id))
  withTabLock(id, 'exclusive', () => ended).catch(() => {})
  const { buyersNm = '' } = store.selectCustomer ?? store.currentNaturalPerson ?? {}
  keep([...onItsWay(), { id, buyer: isAnnouncement ? undefined : buyersNm }])
  return call
}

/** What had been begun before the app was started anew, or in a tab that is closed by now, has been broken off. */
function forgetBrokenOff() {
  // Without locks nobody knows whether the other tab is still there.
  const pause = inBrowser && !hasLocks() ? longest : afterBreak
  for (const { id } of onItsWay()) {
    const brokenOff = withTabLock(id, 'shared', () => promiseTimeout(pause))
    void Promise.race([brokenOff, promiseTimeout(longest)]).then(() => forget(id))
  }
}
forgetBrokenOff()
storage.onChange(forgetBrokenOff)
