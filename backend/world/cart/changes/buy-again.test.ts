/*
 * Follows one order from the cart through submit and back into the cart with buyAgain, with a
 * discount, a full reduction and an add-on activity running at once.
 */
import { expect, test } from 'vitest'
import { redeem } from './sets.ts'
import { buyAgain } from './buy-again.ts'
import { shop } from '../fixture.ts'
import { submit } from '../settlement/submit.ts'

test('buying an order again wants its goods in their packs, none of its gifts, and names what has to be redeemed anew', () => {
  const { add, basket, goods, view } = shop(
    { activityId: 'sale', activityType: 'DISCOUNT', offers: new Map([['p1001', { price: 800, quota: 7, from: 5, step: 5 }]]) },
    { activityId: 'full', activityType: 'FULL_REDUCE_SEND', productIds: ['p1002'], steps: [
      { full: 10_000, off: 1000, gifts: [{ productId: 'p1003', quantity: 2 }] },
    ] },
    { activityId: 'more', activityType: 'ADDITIONAL_ACTIVITY', productIds: ['p1004'], rules: [{
      ruleId: 'r1',
      counts: 'PRODUCT',
      full: 1,
      combinations: [{ level: 1, name: '', goods: [{ productId: 'p1005', quantity: 1, price: 100 }] }],
    }] },
  )
  goods[0]!.minBuyMultiple = 5
  add(0, 10)
  add(1, 20)
  add(3, 1)
  redeem(basket, { objId: 'more', additionalActivityRuleId: 'r1', groupLevel: 1, quantity: 1 })
  // Set after the goods are in, because change clears knownLeft on the goods lines it touches.
  for (const line of basket.cart.lines) if (line.type === 'GOODS') line.knownLeft = 7
  const order = submit(basket, 's1', {})
  // The quota splits the 10 pieces into 7 and 3, and 20 pieces at 1000 reach the step of 10,000
  // that gives two of p1003.
  expect(order.lines.map(line => [line.productId, line.quantity]))
    .toEqual([['p1001', 7], ['p1001', 3], ['p1002', 20], ['p1004', 1], ['p1005', 1], ['p1003', 2]])

  expect(buyAgain(basket, order).refusedList).toMatchObject([{ drugNm: goods[4]!.drugNm, reason: expect.stringContaining('重新换购') }])
  // The 7 and 3 are added up before they are put back: neither alone would fit packs of five.
  expect(view().itemList.map(item => [item.productId, item.quantity])).toEqual([['p1001', 10], ['p1002', 20], ['p1004', 1]])
})
