import { inBrowser } from './phone/device'

/** (ms) After a reload the browser takes a moment to give back the lock that the former page held. */
const aMoment = 1000

let isTaken = false

/** Another window has taken the app. This one is being loaded anew, which may take a while: until then it must send nothing. */
export const isTakenAway = () => isTaken

/**
 * Makes this the one window of the browser that has the app. False when another window has it, unless this one `takesOver`:
 * then the other is loaded anew.
 *
 * The window that has the app holds a lock until it is closed. A lock can be taken from a frozen window, too, and a crashed one
 * leaves none behind.
 */
export const claimApp = (takesOver = false) => new Promise<boolean>((resolve) => {
  if (!inBrowser || !('locks' in navigator)) // phones have one window; only addresses without HTTPS have no locks
    return resolve(true)
  let isOurs = false
  const hold = () => {
    isOurs = true
    resolve(true)
    return new Promise(() => {})
  }
  navigator.locks.request('app', takesOver ? { steal: true } : { signal: AbortSignal.timeout(aMoment) }, hold).catch(({ name }) => {
    // Where site data is forbidden, locks are, too: there each window has a session of its own.
    resolve(name !== 'TimeoutError')
    isTaken = isOurs
    if (isTaken)
      location.reload()
  })
})
