import type { SelectCustomer } from '@/records/customers/customer'
import { promiseTimeout } from '@vueuse/core'
import { storage } from '../storage'
import { store } from '../store'

/** (ms) By then a call has reached the server or never will. */
const longest = 60_000

/** (ms) The server may still be at it when the line has broken, or the app has been ended. */
export const afterBreak = 7000

/** (ms) Nobody reads why he waits for less. */
export const aMoment = 2000

/**
 * What has been begun for a customer and has not ended. The server does it for whom it serves by then, so nobody else may be
 * announced before. The phone remembers it: the app may be ended meanwhile, and started again.
 */
export const onItsWay = () => storage.get('onItsWay') ?? []

/** What must end before the server may be told of `next`, or of nobody: all but his own. */
export const inTheWayOf = (next?: SelectCustomer) => onItsWay().filter(({ account }) => !next || account !== next.ettleAccountId)

/** Resolves once that has ended. */
export async function nothingInTheWayOf(next?: SelectCustomer) {
  while (inTheWayOf(next).length)
    await promiseTimeout(100)
}

function forget(id: string) {
  const others = onItsWay().filter(call => call.id !== id)
  storage.set('onItsWay', others.length ? others : undefined)
}

/** Counts as on its way until it has ended: something that is done for the served customer, or the announcement of an account. */
export function followToItsEnd<Call extends Promise<unknown>>(call: Call, announced?: string): Call {
  const id = String(Math.random())
  void Promise.race([call.catch(() => promiseTimeout(afterBreak)), promiseTimeout(longest)]).then(() => forget(id))
  const { buyersNm = '' } = store.selectCustomer ?? store.currentNaturalPerson ?? {}
  const mine = announced ? { id, account: announced } : { id, account: store.selectCustomer?.ettleAccountId, buyer: buyersNm }
  storage.set('onItsWay', [...onItsWay(), mine])
  return call
}

/** What had been begun before the app was started anew has been broken off. */
export function forgetBrokenOff() {
  for (const { id } of onItsWay())
    void promiseTimeout(afterBreak).then(() => forget(id))
}
