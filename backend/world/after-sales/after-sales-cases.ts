import type { AfterSalesCase } from './after-sales.ts'
import type { Fen } from '../money.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { sum } from '../money.ts'
import { subject } from '../subject.ts'

/** All refunds and returns, the oldest first. */
export const afterSales = subject<AfterSalesCase[]>()

export const casesOf = (world: World, { orderId }: Order) => world.of(afterSales).filter(found => found.orderId === orderId)

/** Money that is about to be given back still counts for the customer. */
export const refundsUnderway = (world: World, order: Order): Fen =>
  sum(casesOf(world, order).filter(({ state }) => state === 'WAIT_REFUND' || state === 'REFUND_FAILURE'), found => found.total)
