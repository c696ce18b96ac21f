import type { Fen } from './money.ts'
import type { World } from './world.ts'
import { counts } from './orders.ts'
import { midnight } from './time.ts'

/** Pieces of each goods that an organisation sold in the last 30 days. */
export function piecesSold({ orders }: World, orgId: string): Map<string, number> {
  const sold = new Map<string, number>()
  for (const order of orders.values()) {
    if (order.orgId !== orgId || order.created < midnight(29) || !counts(order)) continue
    for (const { productId, quantity } of order.lines) sold.set(productId, (sold.get(productId) ?? 0) + quantity)
  }
  return sold
}

/** What a customer paid for a goods: last through the app, and the last three times through the ERP. */
export function lastPrices({ orders }: World, buyersId: string, productId: string): { inApp?: Fen, offline: Fen[] } {
  const sales = [...orders.values()].reverse().filter(order => order.buyersId === buyersId && counts(order)).flatMap(({ isOffline, lines }) =>
    lines.filter(line => line.productId === productId).map(({ price }) => ({ isOffline, price })))
  return {
    inApp: sales.find(sale => !sale.isOffline)?.price,
    offline: sales.filter(sale => sale.isOffline).slice(0, 3).map(sale => sale.price),
  }
}
