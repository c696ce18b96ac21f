/*
 * Exercises full reductions, add-on redemptions and set meals through a small cart from `shop`.
 * The helpers of one `shop` share a basket: a test adds goods, changes lines or the products
 * themselves, and then reads the view, which follows the present state. Trials give money in fen,
 * views in yuan, and the ordinary price of the first three products is 10.00. Steps within a test
 * build on each other, so their order matters.
 */
import type { Trial } from '../fixture.ts'
import { expect, test } from 'vitest'
import { flipSelected, remove, setQuantities } from '../changes/edits.ts'
import { shop } from '../fixture.ts'
import { addSetMeal, redeem } from '../changes/sets.ts'
import { submit } from '../settlement/submit.ts'
import { noticesOf } from '../view/notices.ts'
import { billOf } from './bill.ts'

/**
 * Steps replace each other: 200.00 takes off 30.00, not 10.00 and 30.00 together.
 */
const reduction: Trial = { activityId: 'full', activityType: 'FULL_REDUCE_SEND', productIds: ['p1001', 'p1002'], steps: [
  { full: 10_000, off: 1000, gifts: [] },
  { full: 20_000, off: 3000, gifts: [{ productId: 'p1003', quantity: 2 }] },
] }
/**
 * The quota of 50 covers the 20 pieces bought below, so all of them cost 8.00.
 */
const sale: Trial = {
  activityId: 'sale',
  activityType: 'DISCOUNT',
  offers: new Map([['p1001', { price: 800, quota: 50, from: 1, step: 1 }]]),
}
/**
 * The two rules count differently: r1 needs 100.00 for each redemption, r2 needs 30 pieces. Only
 * level 2 of r1 has a quota, and it is a single set.
 */
const addOn: Trial = { activityId: 'more', activityType: 'ADDITIONAL_ACTIVITY', productIds: ['p1001', 'p1002'], rules: [
  { ruleId: 'r1', counts: 'AMOUNT', full: 10_000, combinations: [
    { level: 1, name: '', goods: [{ productId: 'p1003', quantity: 2, price: 100 }] },
    { level: 2, name: '', quota: 1, goods: [{ productId: 'p1004', quantity: 1, price: 100 }] },
  ] },
  {
    ruleId: 'r2',
    counts: 'PRODUCT',
    full: 30,
    combinations: [{ level: 1, name: '', goods: [{ productId: 'p1005', quantity: 1, price: 100 }] }],
  },
] }
/**
 * One set costs 7.00 + 2 × 9.00 = 25.00, and the limit is in sets, not in pieces.
 */
const fixedMeal: Trial = {
  activityId: 'meal',
  activityType: 'FIXED_PACKAGE',
  goods: [{ productId: 'p1001', quantity: 1, price: 700 }, { productId: 'p1002', quantity: 2, price: 900 }],
  limit: { quantity: 3, daily: false },
}
/**
 * The limit is dropped so that 51 sets can fail for lack of stock and not for the limit of 3.
 */
const picked: Trial = { ...fixedMeal, activityId: 'picked', activityType: 'COLLOCATION_PACKAGE', limit: undefined }

// Goods are pairs of product index and quantity. In the last row 20 × 8.00 + 9 × 10.00 = 250.00,
// and the 40.00 off is the flash sale's alone: only the 90.00 of the second product could count
// towards the reduction, which is below its first step.
test.each<[string, Trial[], [number, number][], string, string, number]>([
  ['below the first step', [reduction], [[0, 9]], '90.00', '0.00', 0],
  ['the first step, with several products', [reduction], [[0, 5], [1, 5]], '90.00', '10.00', 0],
  ['the second step and its gift', [reduction], [[0, 20]], '170.00', '30.00', 1],
  ['goods that take no part', [reduction], [[2, 20]], '200.00', '0.00', 0],
  ['a flash sale beside it: no line has both', [reduction, sale], [[0, 20], [1, 9]], '250.00', '40.00', 0],
])('full reduction: %s', (_, trials, goods, total, off, gifts) => {
  const { add, view } = shop(...trials)
  for (const [index, quantity] of goods) add(index, quantity)
  const { productTotalAmount, promotionAmount, discountList } = view()
  // Gifts are counted as entries, so two pieces of p1003 are one. The list of discounts may be
  // empty, which counts as none.
  expect([productTotalAmount, promotionAmount, discountList[0]?.presentList.length ?? 0]).toEqual([total, off, gifts])
})

const wish = { objId: 'more', additionalActivityRuleId: 'r1', groupLevel: 1, quantity: 1 }

test('goods are redeemed as often as the selected lines bring the condition', () => {
  const { add, basket, view } = shop(addOn)
  const redeemed = () => view().itemList.find(item => item.shoppingCartItemType === 'ADDITIONAL')
  const key = add(0, 9)
  // Nine pieces bring 90.00, just short of the 100.00 that one redemption needs.
  expect(() => redeem(basket, wish)).toThrow('未达到换购条件')
  setQuantities(basket, [{ itemKey: key, quantity: 25 }])
  // 250.00 holds the condition twice; the remaining 50.00 brings nothing.
  expect(() => redeem(basket, { ...wish, quantity: 3 })).toThrow('最多可购2')
  redeem(basket, { ...wish, quantity: 2 })
  // Two sets of two pieces at 1.00 make 4 pieces for 4.00.
  expect(redeemed()).toMatchObject({ quantity: 2, maxRedemptionNum: 2, originalTotalPrice: '4.00', itemDetailList: [{ quantity: 4 }] })

  setQuantities(basket, [{ itemKey: key, quantity: 10 }])
  expect(redeemed()?.quantity).toBe(1)
  // Without selected goods the redemption stays valid but loses its own tick, so nothing is
  // charged.
  flipSelected(basket, key)
  expect([redeemed()?.selected, view().productTotalAmount]).toEqual(['N', '0.00'])
  // Now even the unselected goods fall short, which makes the line invalid instead of merely
  // unselected.
  setQuantities(basket, [{ itemKey: key, quantity: 9 }])
  expect(view().invalidItemList).toMatchObject([{ shoppingCartItemType: 'ADDITIONAL', invalidReason: '未达到换购条件' }])
})

test('redeemed goods that were cut come back with a tick, but not with other goods', () => {
  const { add, basket, view } = shop(addOn)
  const redeemed = () => view().itemList.find(item => item.shoppingCartItemType === 'ADDITIONAL')?.quantity
  const [one, other] = [add(0, 10), add(1, 20)]
  redeem(basket, { ...wish, quantity: 3 })
  flipSelected(basket, one)
  // Setting the same quantity again must not make the cut to 2 permanent while the first line has
  // no tick.
  setQuantities(basket, [{ itemKey: other, quantity: 20 }])
  expect(redeemed()).toBe(2)
  flipSelected(basket, one)
  expect(redeemed()).toBe(3)

  // Here goods really leave the cart: 10 + 10 pieces allow 2, and going back to 30 pieces does not
  // restore the third.
  setQuantities(basket, [{ itemKey: other, quantity: 10 }])
  setQuantities(basket, [{ itemKey: other, quantity: 20 }])
  expect(redeemed()).toBe(2)
  // Removal cuts in the same way: the 10 pieces left allow 1, and adding 20 again leaves it at 1.
  remove(basket, [other])
  add(1, 20)
  expect(redeemed()).toBe(1)
})

test('only who takes activity goods out is told that redeemed ones went with them', () => {
  const { add, basket, view } = shop(addOn)
  const key = add(0, 25)
  redeem(basket, { ...wish, quantity: 2 })
  // The bill has to be taken before the change, because the notice comes from comparing both
  // states.
  const tipsAfter = (itemKey: string, quantity: number) => {
    const before = billOf(basket)
    setQuantities(basket, [{ itemKey, quantity }])
    return noticesOf(before, billOf(basket)).tips
  }
  const redeemed = view().itemList.find(item => item.shoppingCartItemType === 'ADDITIONAL')!.itemKey
  // Changing the redeemed line itself, down or up, gives no tip; only the fall of the activity
  // goods from 25 to 10 does.
  expect(tipsAfter(redeemed, 1)).toBeUndefined()
  expect(tipsAfter(redeemed, 2)).toBeUndefined()
  expect(tipsAfter(key, 10)).toBe('活动商品减少，换购商品已相应调整')
})

test('goods that are gone by now are told as such, and a gift that is gone holds up no order', () => {
  // The add-on is moved to p1006 so that the reduction and the redemption depend on different
  // lines.
  const { add, basket, goods, view } = shop(reduction, { ...addOn, productIds: ['p1006'] })
  add(0, 30)
  add(5, 10)
  redeem(basket, { ...wish, groupLevel: 2 })
  const presents = () => view().discountList[0]!.presentList.length
  expect(presents()).toBe(1)
  // The gift p1003 loses its stock and the redeemed p1004 is taken off sale. The first just
  // disappears from the presents, the second becomes an invalid line.
  goods[2]!.lots = []
  goods[3]!.isOnSale = false
  expect(presents()).toBe(0)
  expect(view().invalidItemList.map(item => item.invalidReason)).toEqual(['换购商品已售罄'])
  expect(submit(basket, 's1', {}).lines.map(line => line.productId)).toEqual(['p1001', 'p1006'])

  // After the order no goods in the cart qualify any more, and the missing condition is reported
  // before the sold-out goods.
  add(1, 1)
  goods[1]!.isOnSale = false
  expect(view().invalidItemList.map(item => item.invalidReason)).toEqual(['未达到换购条件', '商品已下架'])
})

test('an activity has one combination in the cart', () => {
  const { add, basket, view } = shop(addOn)
  // 60 pieces for 600.00 allow six redemptions by r1 and two by r2, so the refusal below comes
  // from the quota of 1.
  add(0, 60)
  redeem(basket, wish)
  expect(() => redeem(basket, { ...wish, groupLevel: 2, quantity: 2 }), 'only one is left for everybody').toThrow('最多可购1')
  // Redeeming by another rule replaces the earlier combination instead of adding a second line.
  redeem(basket, { ...wish, additionalActivityRuleId: 'r2', quantity: 2 })
  const { itemList, discountList } = view()
  expect(itemList.filter(item => item.shoppingCartItemType === 'ADDITIONAL'))
    .toMatchObject([{ quantity: 2, itemDetailList: [{ productId: 'p1005' }] }])
  expect(discountList[0]!.additionalProductList.map(offer => offer.isSelect)).toEqual(['N', 'N', 'Y'])
})

test('what is left of a set meal is shared by all of its combinations', () => {
  // The two requests pick different goods but draw on one quota: 5 − 3 leaves 2.
  const { basket } = shop({ ...picked, quota: 5 })
  const put = (skuIdList: string[], quantity: number) => addSetMeal(basket, { objId: 'picked', skuIdList, quantity })
  put(['k1002'], 3)
  expect(() => put([], 3)).toThrow('最多可购2')
})

test.each<[string, Trial, string[], number, string | undefined, string[]]>([
  ['a fixed one is bought whole', fixedMeal, [], 2, '50.00', ['p1001', 'p1002']],
  ['of a combination what was picked', picked, ['k1001'], 2, '14.00', ['p1001']],
  ['its limit counts sets', fixedMeal, [], 4, undefined, []],
  ['its goods come from stock', picked, ['k1001', 'k1002'], 51, undefined, []],
])('set meal: %s', (_, meal, skuIdList, quantity, total, productIds) => {
  // The sale and the reduction also cover p1001; the expected totals show that the meal keeps its
  // own prices.
  const { basket, view } = shop(meal, sale, reduction)
  const add = () => addSetMeal(basket, { objId: meal.activityId, skuIdList, quantity })
  // A row without a total is one that must be refused.
  if (!total) return expect(add).toThrow('最多可购')
  add()
  expect(view()).toMatchObject({
    productTotalAmount: total,
    itemList: [{ quantity, activityType: 'DISCOUNT_PACKAGE', originalTotalPrice: total }],
  })
  expect(view().itemList[0]!.itemDetailList!.map(item => item.productId)).toEqual(productIds)
})
