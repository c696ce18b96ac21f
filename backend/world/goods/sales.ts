import type { Fen } from '../money.ts'
import type { World } from '../world.ts'
import { sum } from '../money.ts'
import { counts, orderAmount, ordersBy } from '../orders/orders.ts'
import { midnight } from '../time.ts'

/** Pieces of each product that an organisation sold, as a rule in the last 30 days. */
export function piecesSold({ orders }: World, orgId: string, from = midnight(29), until = Date.now()): Map<string, number> {
  const sold = new Map<string, number>()
  for (const order of orders.values()) {
    if (order.orgId !== orgId || order.created < from || order.created > until || !counts(order)) continue
    for (const { productId, quantity } of order.lines) sold.set(productId, (sold.get(productId) ?? 0) + quantity)
  }
  return sold
}

/** What a customer paid for each product: last through the app, and the last three times through the ERP. */
export function lastPrices(world: World, buyersId: string): Map<string, { inApp?: Fen, offline: Fen[] }> {
  const found = new Map<string, { inApp?: Fen, offline: Fen[] }>()
  for (const order of ordersBy(world, { buyersId }).filter(counts).reverse()) {
    for (const { productId, price } of order.lines) {
      const last = found.get(productId) ?? { offline: [] }
      if (!order.isOffline) last.inApp ??= price
      else if (last.offline.length < 3) last.offline.push(price)
      found.set(productId, last)
    }
  }
  return found
}

/** What a customer has ordered today, without freight. */
export const orderedToday = (world: World, buyersId: string): Fen =>
  sum(ordersBy(world, { buyersId }).filter(order => order.created >= midnight() && counts(order)), order =>
    orderAmount(order) - order.freight)
