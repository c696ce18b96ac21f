import type { World } from './world.ts'
import { counts } from './orders.ts'
import { midnight } from './time.ts'

interface Buyer {
  buyersId: string
  /** What he bought today, in place of all times. */
  today?: boolean
}

/** How many pieces of a goods were sold under a promotion. A cancelled order gives its pieces back. */
export function soldIn({ orders }: World, activityId: string, productId: string, buyer?: Buyer): number {
  let sold = 0
  for (const order of orders.values()) {
    if (!counts(order) || (buyer && order.buyersId !== buyer.buyersId) || (buyer?.today && order.created < midnight())) continue
    for (const line of order.lines) if (line.activityId === activityId && line.productId === productId) sold += line.quantity
  }
  return sold
}
