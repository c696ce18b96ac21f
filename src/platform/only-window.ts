import { inBrowser } from './phone/device'

/** (ms) The browser takes a moment to give back the lock of a page that is loaded anew. */
const aMoment = 1000

let isTaken = false

/** Another window has the app now. This one is being loaded anew, which takes a moment, and must send nothing more. */
export const isTakenAway = () => isTaken

/**
 * Makes this the window of the browser that has the app, until it is closed or another one takes over. False when another one
 * has it, unless it is taken from there. Phones have one window only; nor can browsers without locks tell.
 */
export function claimApp(takesOver = false): Promise<boolean> {
  if (!inBrowser || !('locks' in navigator))
    return Promise.resolve(true)
  const waiting = new AbortController()
  setTimeout(() => waiting.abort(), aMoment)
  return new Promise((resolve) => {
    let isOurs = false
    const hold = () => {
      isOurs = true
      resolve(true)
      return new Promise(() => {})
    }
    navigator.locks.request('app', takesOver ? { steal: true } : { signal: waiting.signal }, hold).catch(() => {
      resolve(false)
      isTaken = isOurs
      if (isTaken)
        location.reload()
    })
  })
}
