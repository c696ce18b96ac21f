/*
 * Reduces a customer's orders to the latest purchase of each product, and turns such a purchase
 * into the fields of a record. Pieces that were ended do not count as bought.
 */
import type { LastPurchase } from '../../../src/records/goods/variety-subscription.ts'
import type { World } from '../world.ts'
import { counts, ordersBy } from '../orders/orders.ts'
import { dateText, DAY, midnight, momentOf } from '../time.ts'

export interface Purchase { time: number, quantity: number }

/** When a customer last bought each product. */
export function lastPurchases(world: World, buyersId: string): Map<string, Purchase> {
  const found = new Map<string, Purchase>()
  for (const order of ordersBy(world, { buyersId }).filter(counts)) {
    for (const { productId, quantity, ended } of order.lines) {
      // With equal times the line visited later wins, because of the >=.
      const isLater = order.created >= (found.get(productId)?.time ?? 0)
      // A line of 10 with 4 ended counts as 6. One that was ended entirely is skipped, so an older
      // purchase of the product stays.
      if (quantity > ended && isLater) found.set(productId, { time: order.created, quantity: quantity - ended })
    }
  }
  return found
}

/**
 * Going through the date text drops the time of day, so whole calendar days are counted.
 */
const daysSince = (time: number) => Math.round((midnight() - momentOf(dateText(time))!) / DAY)

export const lastPurchaseRecord = (purchase?: Purchase): LastPurchase =>
  purchase ? { erpLastNum: purchase.quantity, erpLastDate: dateText(purchase.time), daysBetween: daysSince(purchase.time) } : {}
