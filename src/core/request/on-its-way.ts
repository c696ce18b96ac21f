import type { SelectCustomer } from '@/records/customers/customer'
import { promiseTimeout } from '@vueuse/core'
import { storage } from '../storage'
import { store } from '../store'

/** (ms) By then a call has reached the server or never will. */
const longest = 60_000

/** (ms) The server may still be working on a call when the line breaks or the app is ended. */
export const afterBreak = 7000

/** (ms) A user who waits no longer than this need not be told why. */
export const aMoment = 2000

/**
 * The changes and announcements that have begun and not ended: the server may still carry them out. `served-customer/announce.ts`
 * tells why that matters. The phone keeps the list, for the app may be ended and started again meanwhile.
 */
export const onItsWay = () => storage.list('onItsWay')

/** What must end before the server may be told of `next`: all that was not begun for him. Without a `next`, simply all. */
export const inTheWayOf = (next?: SelectCustomer) => onItsWay().filter(({ account }) => !next || account !== next.ettleAccountId)

/** Resolves once all that is in the way of `next` has ended. */
export async function nothingInTheWayOf(next?: SelectCustomer) {
  while (inTheWayOf(next).length)
    await promiseTimeout(100)
}

function forget(id: string) {
  const others = onItsWay().filter(call => call.id !== id)
  storage.set('onItsWay', others.length ? others : undefined)
}

/**
 * Puts a call on the list until it has ended. It changes something for the served customer, or it announces the customer whose
 * account is `announced`.
 */
export function followToItsEnd<Call extends Promise<unknown>>(call: Call, announced?: string): Call {
  const id = String(Math.random())
  const { buyersNm: buyer = '' } = store.selectCustomer ?? store.currentNaturalPerson ?? {}
  const entry = announced ? { id, account: announced } : { id, account: store.selectCustomer?.ettleAccountId, buyer }
  storage.set('onItsWay', [...onItsWay(), entry])
  const hasEnded = call.catch(() => promiseTimeout(afterBreak))
  void Promise.race([hasEnded, promiseTimeout(longest)]).then(() => forget(id))
  return call
}

/** Called when the app starts. What it had sent before it was ended gets no answer any more, but the server may still work on it. */
export function forgetBrokenOff() {
  for (const { id } of onItsWay())
    void promiseTimeout(afterBreak).then(() => forget(id))
}
