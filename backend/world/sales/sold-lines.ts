import type { Fen } from '../money.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import type { Period } from './time-frames.ts'
import { afterSales } from '../after-sales/after-sales-cases.ts'
import { costOf } from '../customers/dues.ts'
import { counts } from '../orders/orders.ts'

/** Pieces that were sold and stay sold. */
export interface SoldLine {
  order: Order
  productId: string
  quantity: number
  /** What they really cost the customer, without freight. */
  amount: Fen
}

/** Pieces of each order's lines that have come back, by the order's id. Those refunded before they were sent have ended. */
function returned(world: World): Map<string, number[]> {
  const pieces = new Map<string, number[]>()
  for (const { orderId, lines } of world.of(afterSales).filter(({ kind, state }) => kind === 'RETURNED' && state === 'FINISH')) {
    const known = pieces.get(orderId) ?? []
    for (const { place, approved } of lines) known[place] = (known[place] ?? 0) + approved
    pieces.set(orderId, known)
  }
  return pieces
}

/** The one source of every figure about sales: what was ordered in a period, without what has ended or come back since. */
export function soldLines(world: World, orders: Iterable<Order>, { from, until }: Period = { from: 0, until: Infinity }): SoldLine[] {
  const back = returned(world)
  return [...orders].filter(order => order.created >= from && order.created < until && counts(order)).flatMap(order =>
    order.lines.flatMap(({ productId, quantity, ended }, place) => {
      const sold = Math.max(0, quantity - ended - (back.get(order.orderId)?.[place] ?? 0))
      return sold ? [{ order, productId, quantity: sold, amount: costOf(order, place, 0, sold) }] : []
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
