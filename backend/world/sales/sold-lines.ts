import type { Fen } from '../money.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import type { Period } from './time-frames.ts'
import { afterSales } from '../after-sales/after-sales-cases.ts'
import { costAt, lineCost } from '../orders/costs.ts'
import { counts } from '../orders/orders.ts'

/** Pieces that were sold and stay sold. */
export interface SoldLine {
  order: Order
  productId: string
  quantity: number
  /** What they really cost the customer, without freight. */
  amount: Fen
}

interface Returned { pieces: number, cost: Fen }

/** What has come back of each order's lines, by the order's id. Pieces refunded before they were sent have ended. */
function returned(world: World): Map<string, Returned[]> {
  const found = new Map<string, Returned[]>()
  for (const { orderId, lines } of world.of(afterSales).filter(({ kind, state }) => kind === 'RETURNED' && state === 'FINISH')) {
    const known = found.get(orderId) ?? []
    for (const { place, approved, price } of lines) {
      const { pieces, cost } = known[place] ?? { pieces: 0, cost: 0 }
      known[place] = { pieces: pieces + approved, cost: cost + costAt(price, approved) }
    }
    found.set(orderId, known)
  }
  return found
}

/** The one source of every figure about sales: what was ordered in a period, without what has ended or come back since. */
export function soldLines(world: World, orders: Iterable<Order>, { from, until }: Period = { from: 0, until: Infinity }): SoldLine[] {
  const back = returned(world)
  return [...orders].filter(order => order.created >= from && order.created < until && counts(order)).flatMap(order =>
    order.lines.flatMap(({ productId, quantity, ended, endedCost }, place) => {
      const { pieces = 0, cost = 0 } = back.get(order.orderId)?.[place] ?? {}
      const sold = Math.max(0, quantity - ended - pieces)
      return sold ? [{ order, productId, quantity: sold, amount: lineCost(order, place) - endedCost - cost }] : []
    }))
}

/** What salesmen have entered for customers: the sales by which they are measured. */
export function soldByStaff(world: World, salesmanIds: string[], period: Period): SoldLine[] {
  const staff = new Set(salesmanIds)
  return soldLines(
    world,
    [...world.orders.values()].filter(order => staff.has(order.salesmanId) && !order.orderedBy && !order.isOffline),
    period,
  )
}
