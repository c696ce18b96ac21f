/*
 * Fills the purchases subject with one order for each chosen customer, using a generator with a
 * fixed seed so that the same goods and customers give the same draws.
 */
import type { PurchaseStatusCode } from '../../src/records/purchase-order.ts'
import type { PurchaseOrder } from '../world/orders/purchases.ts'
import { purchases } from '../world/orders/purchases.ts'
import { starts } from '../world/subject.ts'
import { mayBuy } from '../world/goods/goods.ts'
import { DAY, midnight } from '../world/time.ts'
import { sellable } from './goods.ts'
import { cycle, Random } from './random.ts'

/**
 * Ordered from oldest to newest, because the position also sets the age below.
 */
const states: PurchaseStatusCode[] = ['SUBMIT_SUCCESS', 'CANCEL', 'SUBMIT_SUCCESS', 'PART_SUCCESS', 'WAIT_APPROVE', 'WAIT_APPROVE']

/** Every second customer with an account sent one in the last days; the newest wait. */
starts(purchases, ({ customers, goods }) => {
  const random = new Random(17)
  // The index counts all customers, so those without approval use up places too.
  const buyers = [...customers.values()].filter((customer, index) => customer.approveStat === 'APPROVE_SUCCESS' && index % 2 === 0)
  const range = sellable([...goods.values()])
  // Orders lie half a day apart in rounds of six: the first starts three days back, the sixth at
  // noon yesterday. At most 400 minutes are added, so neighbours never change places.
  return buyers.map((customer, index): PurchaseOrder => ({
    purchaseOrderId: `q${1001 + index}`,
    orgId: customer.orgId,
    buyersId: customer.buyersId,
    salesmanId: customer.salesmanIds[0]!,
    created: midnight() - (states.length - index % states.length) * DAY / 2 + random.between(1, 400) * 60_000,
    orderStatusCode: cycle(states, index),
    lines: random.some(range.filter(entry => mayBuy(customer, entry)), random.between(2, 5)).map(({ productId, price }) => ({ productId, quantity: random.between(1, 12) * 5, price })),
  }))
})
