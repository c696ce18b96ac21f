import type { Purchase } from './purchases.ts'
import { refuse } from '../../answer.ts'

const idle = 30 * 60_000

/** Who is handling the order. After half an hour without a step, his lock ends. */
export const holderOf = ({ lock }: Purchase) => lock && lock.time > Date.now() - idle ? lock.userId : undefined

export const isHeldByOther = (purchase: Purchase, userId: string) => {
  const holder = holderOf(purchase)
  return holder !== undefined && holder !== userId
}

export function assertFree(purchase: Purchase, userId: string) {
  if (isHeldByOther(purchase, userId)) refuse('1', '该采购单正在被其他业务员处理，请稍后再试')
}

/** Locks the order for a user, also when he has the lock already. */
export function take(purchase: Purchase, userId: string) {
  assertFree(purchase, userId)
  purchase.lock = { userId, time: Date.now() }
}

/** Never ends a colleague's. */
export function release(purchase: Purchase, userId: string) {
  if (purchase.lock?.userId === userId) purchase.lock = undefined
}
