import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { counts } from '../orders/orders.ts'
import { midnight } from '../time.ts'

interface Buyer {
  buyersId: string
  /** What he bought today, in place of all times. */
  today?: boolean
}

/** The orders that hold goods of promotions, by ledger. Lines never change theirs, so only new orders are looked at. */
const promoted = new WeakMap<World['orders'], { seen: number, orders: Order[] }>()

function promotedOrders({ orders }: World): Order[] {
  const known = promoted.get(orders) ?? { seen: 0, orders: [] }
  if (known.seen < orders.size) {
    known.orders.push(...[...orders.values()].slice(known.seen).filter(order => order.lines.some(line => line.activityId)))
    known.seen = orders.size
    promoted.set(orders, known)
  }
  return known.orders
}

/** How many pieces of a product were sold under a promotion, without those that will not come. */
export function soldIn(world: World, activityId: string, productId: string, buyer?: Buyer): number {
  let sold = 0
  for (const order of promotedOrders(world)) {
    if (!counts(order) || (buyer && order.buyersId !== buyer.buyersId) || (buyer?.today && order.created < midnight())) continue
    for (const line of order.lines) if (line.activityId === activityId && line.productId === productId) sold += line.quantity - line.ended
  }
  return sold
}

/** How many sets were, by the goods that each holds; one of which a part was sold counts whole. */
export const setsSold = (
  world: World,
  activityId: string,
  { productId, quantity }: { productId: string, quantity: number },
  buyer?: Buyer,
) => Math.ceil(soldIn(world, activityId, productId, buyer) / quantity)
