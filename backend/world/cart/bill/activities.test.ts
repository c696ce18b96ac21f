/*
 * Checks which activity sets the price of a cart line and for how many of its pieces. Each case
 * opens a shop with its own activities, adds quantities of the first product and compares the
 * resulting view or bill. Activity prices are given in fen and expected amounts in yuan; the
 * ordinary price of the product is 10.00.
 */
import type { Offer, PriceActivity } from '../../promotions/promotions.ts'
import type { Trial } from '../fixture.ts'
import { expect, test } from 'vitest'
import { yuan } from '../../money.ts'
import { placeOrder } from '../../orders/place-order.ts'
import { noLot } from '../lines.ts'
import { shop } from '../fixture.ts'
import { billOf } from './bill.ts'

/**
 * An activity for p1001 at 8.00 instead of 10.00, with a quota of 50 and no least quantity. The
 * first argument changes the offer, the second the activity around it.
 */
const sale = (offer: Partial<Offer>, more: Partial<PriceActivity> = {}): Trial<PriceActivity> =>
  ({
    activityId: 'sale',
    activityType: 'DISCOUNT',
    offers: new Map([['p1001', { price: 800, quota: 50, from: 1, step: 1, ...offer }]]),
    ...more,
  })

// The unit price stays that of the activity even if it covers only part of the line. With a quota
// of 4, ten pieces cost 4 × 8 + 6 × 10 = 92; with 3 for each customer, 3 × 8 + 7 × 10 = 94. Below
// the least quantity, all nine pieces cost the ordinary price.
test.each<[string, Trial<PriceActivity>, number, string, string]>([
  ['a flash sale', sale({}), 10, '8.00', '80.00'],
  ['its quota: the rest at the ordinary price', sale({ quota: 4 }), 10, '8.00', '92.00'],
  ['its quota for each customer', sale({ perCustomer: 3 }), 10, '8.00', '94.00'],
  ['less than the least quantity', sale({ from: 10, step: 5 }), 9, '10.00', '90.00'],
  ['the least quantity', sale({ from: 10, step: 5 }), 10, '8.00', '80.00'],
  ['an activity that is over', sale({}, { ends: 1 }), 10, '10.00', '100.00'],
  ['an activity without this kind of customer', sale({}, { excludes: ['2'] }), 10, '10.00', '100.00'],
  ['an activity for another lot', sale({ lot: { ...noLot, batch: 'A' } }), 10, '10.00', '100.00'],
  [
    'a group buy with a cart of its own',
    sale({}, { activityType: 'GROUP_ACTIVITY', group: { size: 2, joined: [], atOnce: true } }),
    10,
    '10.00',
    '100.00',
  ],
])('%s', (_, activity, quantity, unit, total) => {
  const { add, view } = shop(activity)
  add(0, quantity)
  expect(view().itemList[0]).toMatchObject({ quantity, originalUnitPrice: unit, originalTotalPrice: total })
})

// The cheaper activity is bound to batch B, so the line without a batch stays at 8.00. The line of
// batch B could have either and takes 6.00.
test('of two activities the cheaper one holds, and for its lot one bound to it', () => {
  const { add, view } = shop(
    sale({}),
    sale({ price: 600, lot: { ...noLot, batch: 'B' } }, { activityId: 'lot', activityType: 'FIXED', clearance: true }),
  )
  add(0, 1)
  add(0, 1, 'B')
  expect(view().itemList.map(item => [item.activityId, item.shoppingCartItemType, item.originalUnitPrice]))
    .toEqual([['sale', 'NORMAL', '8.00'], ['lot', 'VALIDITY', '6.00']])
})

/**
 * Unlike the group buy in the table above, this one has atOnce false, and its price of 7.00 does
 * apply in the ordinary cart, from 10 pieces on.
 */
const group = sale(
  { price: 700, from: 10, quota: 20 },
  { activityId: 'group', activityType: 'GROUP_ACTIVITY', group: { size: 2, joined: [], atOnce: false } },
)
/**
 * Takes 10.00 off once the goods reach 50.00.
 */
const reduction: Trial = {
  activityId: 'full',
  activityType: 'FULL_REDUCE_SEND',
  productIds: ['p1001'],
  steps: [{ full: 5000, off: 1000, gifts: [] }],
}

test.each<[string, Trial[], [number, string][], [string, string][]]>([
  ['below its least quantity another price', [group, sale({})], [[9, '']], [['sale', '72.00']]],
  ['from there on its own', [group, sale({})], [[10, '']], [['group', '70.00']]],
  ['below its least quantity a full reduction', [group, reduction], [[9, '']], [['full', '80.00']]],
  ['when another line has all of it another price', [group, sale({})], [[20, ''], [10, 'A']], [['group', '140.00'], ['sale', '80.00']]],
  ['nothing: the activity is shown all the same', [group], [[9, '']], [['group', '90.00']]],
])('where a group buy gives nothing, others hold: %s', (_, trials, lines, expected) => {
  const { add, basket, view } = shop(...trials)
  for (const [quantity, batch] of lines) add(0, quantity, batch)
  // The nets hold only valid, selected lines in cart order, so pairing them with the items by
  // index works because every line here is both.
  const { nets } = billOf(basket)
  expect(view().itemList.map((item, index) => [item.activityId, yuan([...nets.values()][index]!)])).toEqual(expected)
})

// Ten pieces are allowed and six already ordered, so four are left: of the five in the cart, one
// goes at the ordinary price.
test('a line that exceeds its activity names how many pieces the customer can still have', () => {
  const { add, customer, world, view } = shop(sale({ perCustomer: 10 }))
  // The order line names the activity, which ties its six pieces to the customer's limit.
  placeOrder(world, { customer, salesmanId: 's1', lines: [{ productId: 'p1001', quantity: 6, price: 800, activityId: 'sale' }] })
  add(0, 5)
  expect(view().itemList[0]!.tagList[0]!.discountList).toMatchObject([{ skuLimitQuantity: 4, salePriceQuantity: 1 }])
})

// Of the quota of 5 the first line takes 4, for 32.00; the second gets the last one and costs 8 +
// 3 × 10 = 38.
test('lines of one product share what is left at the price, selected ones first', () => {
  const { add, basket, view } = shop(sale({ quota: 5 }))
  add(0, 4)
  add(0, 4, 'A')
  expect(view().itemList.map(item => item.originalTotalPrice)).toEqual(['32.00', '38.00'])
  // Once the first line is deselected, the second is served before it and the two amounts change
  // places. The view is reckoned anew at each call, so changing the line directly is enough.
  basket.cart.lines[0]!.selected = false
  expect(view().itemList.map(item => item.originalTotalPrice)).toEqual(['38.00', '32.00'])
})
