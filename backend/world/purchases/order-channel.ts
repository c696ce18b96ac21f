import type { OrderSourceChannel } from '../../../src/records/orders/order-list.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { purchases } from './purchases.ts'

/**
 * Whether a salesman placed an order, and on which wish: his own work, a plan from the shop or one from another system.
 * Without a channel every order counts.
 */
export function fromChannel(world: World, channel?: OrderSourceChannel): (order: Order) => boolean {
  if (!channel) return () => true
  const planned = new Map(world.of(purchases).flatMap(({ source, lines }) =>
    lines.flatMap(({ ordered }) => ordered ? [[ordered.orderId, source === 'SHOP' ? 'B2B' : 'EXTERNAL'] as const] : [])))
  return order => !order.orderedBy && (channel === 'ALL' || (planned.get(order.orderId) ?? 'LHT') === channel)
}
