/*
 * Holds the purchase orders that customers hand to their salesmen, and counts them by status along
 * with the money that waits for approval.
 */
import type { PurchaseCounts, PurchaseStatusCode } from '../../../src/records/purchase-order.ts'
import type { Fen } from '../money.ts'
import { sum } from '../money.ts'
import { subject } from '../subject.ts'

/** What a customer asked for himself, for his salesman to handle. */
export interface PurchaseOrder {
  purchaseOrderId: string
  orgId: string
  buyersId: string
  salesmanId: string
  created: number
  orderStatusCode: PurchaseStatusCode
  lines: { productId: string, quantity: number, price: Fen }[]
}

export const purchases = subject<PurchaseOrder[]>()

export function purchaseCounts(orders: PurchaseOrder[]): PurchaseCounts {
  // Both keys are set beforehand, so they are there even for an empty list. Other statuses appear
  // only once an order has them.
  const counts: PurchaseCounts = { WAIT_APPROVE: 0, WAIT_APPROVE_AMOUNT: 0 }
  for (const { orderStatusCode } of orders) counts[orderStatusCode] = (counts[orderStatusCode] ?? 0) + 1
  const waiting = orders.filter(order => order.orderStatusCode === 'WAIT_APPROVE').flatMap(order => order.lines)
  // Prices are in fen and the result is in yuan: 3 pieces at 1250 and one at 500 make 4250, shown
  // as 42.5.
  return { ...counts, WAIT_APPROVE_AMOUNT: sum(waiting, line => line.price * line.quantity) / 100 }
}
