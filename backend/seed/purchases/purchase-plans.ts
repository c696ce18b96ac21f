/*
 * Works backwards from an order to the plan it could have come from, with lines that point to the
 * order and steps that tell of its creation and submission.
 */
import type { Customer } from '../../world/customers/customers.ts'
import type { Order } from '../../world/orders/orders.ts'
import type { Purchase, PurchaseLine } from '../../world/purchases/purchases.ts'
import type { SourceName } from '../../world/purchases/sources.ts'
import type { World } from '../../world/world.ts'
import { newPurchase, newPurchaseLine } from '../../world/purchases/new-purchase.ts'

/** A plan before it has its number. */
export type PurchaseSeed = Omit<Parameters<typeof newPurchase>[1], 'place'> & { customer: Customer } & Partial<Purchase>

/** The plan that an order was made from. */
export function planOf(world: World, order: Order, source: SourceName): PurchaseSeed {
  const salesman = world.salesmen.find(({ salesmanId }) => salesmanId === order.salesmanId)
  const customer = world.customers.get(order.buyersId)!
  const day = new Date(order.created).setHours(0, 0, 0, 0)
  // The plan falls on the order's day at four fifths of the time since midnight: an order at 10:00
  // gives 08:00, so the plan never comes later than its order.
  const created = day + (order.created - day) * 0.8
  // The order's price replaces the one newPurchaseLine sets. The place links each line to its
  // counterpart, so the lines must stay in the order's sequence.
  const lines = order.lines.map(({ productId, quantity, price }, place): PurchaseLine =>
    ({
      ...newPurchaseLine(world.goods.get(productId)!, quantity),
      price,
      isRead: true,
      outcome: 'ORDERED',
      ordered: { orderId: order.orderId, place },
    }))
  return {
    customer,
    source,
    created,
    lines,
    steps: [
      { time: created, who: customer.userName, kind: 'CREATE', places: [], text: '' },
      {
        time: order.created,
        who: salesman?.salesmanName ?? '',
        kind: 'SUBMIT',
        places: lines.map((_, place) => place),
        text: '',
        orderId: order.orderId,
      },
    ],
  }
}
