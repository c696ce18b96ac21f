/*
 * Checks into which cards groupLines puts the valid and invalid lines of a cart. The helper turns
 * the cards into one string apiece, so that their order, the order of their lines and the keys
 * given to goods of sets are compared at once. Gifts that stay inside a line do not show in these
 * strings.
 */
import type { ShoppingCartItem } from '@/records/cart/cart'
import { expect, test } from 'vitest'
import { groupLines } from './groups'

type Line = Partial<ShoppingCartItem>
const line = (itemKey: string, more: Line = {}) => ({ itemKey, shoppingCartItemType: 'NORMAL', ...more }) as ShoppingCartItem
const goods = (...keys: string[]) => keys.map(key => line(key))

/** "title or activity: keys of the lines + keys of what is redeemed" */
const shown = (itemList: ShoppingCartItem[], invalidItemList: ShoppingCartItem[] = []) =>
  groupLines({ itemList, invalidItemList }).map(({ headerTitle, activityNm, lines, redemptions = [] }) =>
    [
      `${headerTitle ?? activityNm}:`,
      ...lines.map(line => line.itemKey),
      ...redemptions.flatMap(set => ['+', ...set.itemDetailList!.map(line => line.itemKey)]),
    ].join(' '))

const a = { activityId: 'a', activityNm: 'A', activityType: 'DISCOUNT' }
const b = { activityId: 'b', activityNm: 'B', activityType: 'ADDITIONAL_ACTIVITY' }
const meal: Line = { activityId: 'm', activityNm: 'M', activityType: 'DISCOUNT_PACKAGE', shoppingCartItemType: 'FIX_DISCOUNT_PACKAGE' }
const gift = line('gift', { shoppingCartItemType: 'APPOINT_PRESENT' })

// M stands last although m1 precedes a2, because activity cards come before set meals. a2 stays in
// A despite its special mark, since the activity is looked at first. Goods of a set carry its key
// in front, as in b2|r.
test('each activity has a card, also for what has been redeemed with it; a set meal begins with its main product', () => {
  expect(shown([
    line('a1', a),
    line('b1', b),
    line('m1', { ...meal, itemDetailList: [line('x'), line('y'), line('z', { isMainProduct: 'Y' })] }),
    line('a2', { ...a, isConcludingSpecialDrugs: 'Y' }),
    line('b2', { ...b, shoppingCartItemType: 'ADDITIONAL', itemDetailList: goods('r', 's') }),
  ])).toEqual(['A: a1 a2', 'B: b1 + b2|r b2|s', 'M: m1|z m1|x m1|y'])
})

test('lines without an activity stand under titles, with their gifts beneath them', () => {
  const titled = [
    line('plain', { itemDetailList: [gift] }),
    line('special', { isConcludingSpecialDrugs: 'Y', collectCouponRule: '满200元减8元' }),
    line('coupon', { collectExchangeCouponRule: '满100元减5元' }),
    line('set', { shoppingCartItemType: 'FIX_DISCOUNT_PACKAGE', itemDetailList: goods('x', 'y') }),
  ]
  // The order of the titles is fixed, whatever the order of the lines. The special mark outweighs
  // the coupon rule that the same line has. The line with a gift is not split up, as its type is
  // no set.
  expect(shown(titled)).toEqual(['抵用券商品: coupon', '无优惠商品: plain set|x set|y', '特殊商品: special'])
})

test('an invalid line keeps its gifts, a set meal of an activity its goods', () => {
  const invalid = [
    line('plain', { itemDetailList: [gift] }),
    line('m1', { ...meal, itemDetailList: goods('x') }),
    line('set', { shoppingCartItemType: 'ADDITIONAL', itemDetailList: goods('x', 'y'), invalidReason: '活动已结束' }),
  ]
  expect(shown([], invalid)).toEqual(['失效商品: plain m1 set|x set|y'])
  // The last line is set|y, which has no reason of its own and so takes over that of its set.
  expect(groupLines({ itemList: [], invalidItemList: invalid })[0]!.lines.at(-1)!.invalidReason).toBe('活动已结束')
})
