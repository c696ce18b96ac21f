import { inBrowser } from './phone/device'

/** (ms) What is done behind a lock has ended by then, or its tab has been frozen by the browser. */
const patience = 60_000

/** The browser gives them only to addresses that begin with https, and to localhost. */
export const hasLocks = () => 'locks' in navigator

/** Lets the tabs of a browser wait for each other: a tab that is closed gives its locks back, from a frozen one they are taken. */
export async function withTabLock<Result>(name: string, mode: LockMode, step: () => Promise<Result>): Promise<Result> {
  // On phones there are no other tabs, and a lock would hold each call back until the new page is drawn.
  if (!inBrowser || !hasLocks())
    return step()
  let result: Promise<Result> | undefined
  const begin = () => result = step()
  const waiting = new AbortController()
  setTimeout(() => waiting.abort(), patience)
  await navigator.locks.request(name, { mode, signal: waiting.signal }, begin)
    // Several may lose patience at once, and take the turn from each other: what has begun goes on.
    .catch(() => result ?? navigator.locks.request(name, { steal: true }, begin))
    .catch(() => {})
  return result ?? step()
}
