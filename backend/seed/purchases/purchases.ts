/*
 * Fills the purchases subject from three groups: plans still waiting, plans rebuilt from orders,
 * and the noteworthy ones. They are gathered as seeds first, because numbers can be given only
 * once all are sorted by time. The generator has a fixed seed, so its draws repeat.
 */
import type { SourceName } from '../../world/purchases/sources.ts'
import type { PurchaseSeed } from './purchase-plans.ts'
import { mayBuy } from '../../world/goods/goods.ts'
import { counts } from '../../world/orders/orders.ts'
import { newPurchase, newPurchaseLine } from '../../world/purchases/new-purchase.ts'
import { purchases } from '../../world/purchases/purchases.ts'
import { starts } from '../../world/subject.ts'
import { midnight } from '../../world/time.ts'
import { sellable } from '../goods/goods.ts'
import { byNow, minute } from '../moments.ts'
import { noteworthyPurchases } from './noteworthy-purchases.ts'
import { planOf } from './purchase-plans.ts'
import { cycle, Random } from '../random.ts'

const turns: SourceName[] = ['SYSTEM', 'SHOP', 'HOSPITAL', 'SYSTEM', 'COLLECTION']

/** Every second customer with an account sent one in the last days; some orders of the last weeks were made from one. */
starts(purchases, (world) => {
  const random = new Random(17)
  const buyers = [...world.customers.values()].filter((customer, index) => customer.approveStat === 'APPROVE_SUCCESS' && index % 2 === 0)
  const range = sellable([...world.goods.values()])
  // Plans spread over today and the three days before. A draw of 3 with a multiple of 2 gives 3 *
  // 5 * 2 = 30 pieces.
  const waiting = buyers.map((customer, index): PurchaseSeed => ({
    customer,
    source: cycle(turns, index),
    created: byNow(midnight(index % 4), random.between(1, 900) * minute),
    lines: random.some(range.filter(entry => mayBuy(customer, entry)), random.between(2, 5))
      .map(product => newPurchaseLine(product, random.between(1, 12) * 5 * product.minBuyMultiple)),
  }))
  const noteworthy = noteworthyPurchases(world)
  // Orders used by noteworthy plans are left out below, so that no order comes from two plans.
  const ordered = new Set(noteworthy.flatMap(({ lines }) => lines.map(line => line.ordered?.orderId)))
  // The first index counts all orders, the last only those that remain, so the sources rotate
  // without gaps.
  const handled = [...world.orders.values()]
    .filter((order, index) => index % 4 === 0 && counts(order) && !order.isOffline && !order.orderedBy && order.created >= midnight(40))
    .filter(order => !ordered.has(order.orderId))
    .map((order, index) => planOf(world, order, cycle(turns, index)))
  // The oldest plan gets place 1. Fields in more are spread last, so steps, locks or refusals of a
  // seed win over what newPurchase sets.
  return [...waiting, ...handled, ...noteworthy]
    .sort((one, other) => one.created - other.created)
    .map(({ customer, source, created, lines, ...more }, index) =>
      ({ ...newPurchase(customer, { place: index + 1, source, created, lines }), ...more }))
})
