import type { AfterSalesCase } from './after-sales.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { subject } from '../subject.ts'

/** All refunds and returns, the oldest first. */
export const afterSales = subject<AfterSalesCase[]>()

export const casesOf = (world: World, { orderId }: Order) => world.of(afterSales).filter(found => found.orderId === orderId)
