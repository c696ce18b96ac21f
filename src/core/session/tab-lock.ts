import { inBrowser } from '@/platform/phone/device'

/**
 * The tabs of a browser share one session, and with it the customer whom the server serves. While one of them changes
 * him ("exclusive"), the others wait with what they send for him ("shared").
 */
export const withTabLock = <Result>(mode: LockMode, step: () => Promise<Result>): Promise<Result> =>
  // On phones there are no other tabs, and a lock would hold each call back until the new page is drawn. Only safe
  // addresses have locks.
  inBrowser && 'locks' in navigator ? navigator.locks.request('served customer', { mode }, step) : step()
