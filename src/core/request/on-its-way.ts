import type { SelectCustomer } from '@/records/customers/customer'
import { promiseTimeout } from '@vueuse/core'
import { inBrowser } from '@/platform/phone/device'
import { hasLocks, withTabLock } from '@/platform/tab-lock'
import { storage } from '../storage'
import { store } from '../store'

/** (ms) By then a call has reached the server or never will. */
const longest = 60_000

/** (ms) The server may still be at it when the line has broken, or the app has been ended. */
export const afterBreak = 7000

/** (ms) Nobody reads why he waits for less. */
export const aMoment = 2000

/**
 * What has been begun for a customer and has not ended, in whichever tab. The server does it for whom it serves by then, so
 * nobody else may be announced before. The phone remembers it: the app may be ended meanwhile, and started again.
 */
export const onItsWay = () => storage.get('onItsWay') ?? []

/** What must end before the server may be told of `next`, or of nobody: all but his own. */
export const inTheWayOf = (next?: SelectCustomer) => onItsWay().filter(({ account }) => !next || account !== next.ettleAccountId)

/** Resolves once that has ended. */
export async function nothingInTheWayOf(next?: SelectCustomer) {
  while (inTheWayOf(next).length)
    await promiseTimeout(100)
}

const keep = (calls: ReturnType<typeof onItsWay>) => storage.set('onItsWay', calls.length ? calls : undefined)

function forget(id: string) {
  const others = onItsWay().filter(call => call.id !== id)
  if (others.length < onItsWay().length)
    keep(others)
}

/** Counts as on its way until it has ended: something that is done for the served customer, or the announcement of an account. */
export function followToItsEnd<Call extends Promise<unknown>>(call: Call, announced?: string): Call {
  const id = String(Math.random())
  const ended = Promise.race([call.catch(() => promiseTimeout(afterBreak)), promiseTimeout(longest)]).then(() => forget(id))
  withTabLock(id, 'exclusive', () => ended).catch(() => {})
  const { buyersNm = '' } = store.selectCustomer ?? store.currentNaturalPerson ?? {}
  keep([...onItsWay(), announced ? { id, account: announced } : { id, account: store.selectCustomer?.ettleAccountId, buyer: buyersNm }])
  return call
}

/** What had been begun before the app was started anew, or in a tab that is closed by now, has been broken off. */
function forgetBrokenOff() {
  // Without locks nobody knows whether the other tab is still there.
  const pause = inBrowser && !hasLocks() ? longest : afterBreak
  for (const { id } of onItsWay())
    void withTabLock(id, 'shared', () => promiseTimeout(pause)).then(() => forget(id))
}
forgetBrokenOff()
storage.onChange(forgetBrokenOff)
