/*
 * Pins down the small rules by which cart lines are described, searched and chosen for deletion.
 * The limits and tags are checked with bare objects that hold just the fields a rule reads.
 * Further cases cover null from the server, which default values in a destructuring would let
 * through, and lines that belong together through an activity.
 */
import type { ShoppingCartItem } from '@/records/cart/cart'
import type { DiscountTag } from '@/records/cart/cart-discount'
import { expect, test } from 'vitest'
import { chosenLines, exceededActivity, limitText, shownTags } from './line-rules'
import { matchingLines } from './matches'
import { mealTerms, redemptionTerms } from './quantity-rules'

// A stock counts as scarce below 100, hence the pair 99 and 100. A stock of 0 is told beside a
// limit but not alone. A daily limit is decided first and leaves the stock out; without a number
// it reads "-".
test.each([
  [{ limitQuantity: 5, stockQuantity: 50 }, false, '限购5份,仅剩50份'],
  [{ limitQuantity: 5, stockQuantity: 50 }, true, '限购5份'],
  [{ limitQuantity: 5, stockQuantity: 0 }, false, '限购5份,仅剩0份'],
  [{ stockQuantity: 99 }, false, '仅剩99份'],
  [{ stockQuantity: 100 }, false, ''],
  [{ stockQuantity: 0 }, false, ''],
  [{ limitQuantity: 3, stockQuantity: 1, isLimitQuantity: 'DAY' }, false, '每日限购3份'],
  [{ isLimitQuantity: 'DAY' }, false, '每日限购-份'],
] as const)('%j (beyond the stock: %s) reads "%s"', (line, sellsBeyondStock, text) => {
  expect(limitText(line, sellsBeyondStock)).toBe(text)
})

// In "oocoo" the first tag of the other kind is at index 2, so three are shown. "ccc" has no such
// tag and is shown whole.
test.each([['oocoo', 3], ['ccoc', 3], ['ccc', 3], ['', 0]])('of the tags "%s" the first %i are shown', (kinds, count) => {
  const tags = [...kinds].map(kind => ({ discountType: kind === 'c' ? 'COUPON_ACTIVITY' : 'FIXED_ACTIVITY' }) as DiscountTag)
  expect(shownTags(tags)).toEqual(tags.slice(0, count))
})

test('a search finds goods of sets, lines with gifts, and all that belongs to a found add-on activity', () => {
  const addOn = { activityType: 'ADDITIONAL_ACTIVITY', activityId: 'b' }
  const lines = [
    { itemKey: 'plain', drugNm: '阿莫西林胶囊', itemDetailList: [{ drugNm: '血糖试纸' }] },
    { itemKey: 'other', drugNm: '甲硝唑片' },
    { itemKey: 'set', itemDetailList: [{ drugNm: '阿莫西林颗粒', productCode: 'C7' }] },
    { itemKey: 'main', drugNm: '美托洛尔片', ...addOn },
    { itemKey: 'redeemed', itemDetailList: [{ productCode: 'C8' }], ...addOn },
  ] as Parameters<typeof matchingLines>[0]
  const found = (text: string) => matchingLines(lines, text).map(line => line.itemKey)
  // "美托" finds main by its name and C8 finds redeemed by its goods; either brings the other along
  // through activity b. The name in plain does not bring in other, though both lack an activity:
  // ids are gathered from add-on lines alone.
  expect(['阿莫西林', 'C7', '美托', 'C8', '没有'].map(found)).toEqual([['plain', 'set'], ['set'], ['main', 'redeemed'], ['main', 'redeemed'], []])
})

test('what the server sends as null is as good as missing', () => {
  // Parsed JSON has the type any, so the nulls get past the compiler here.
  const line = JSON.parse('{"limitQuantity":5,"stockQuantity":null,"maxRedemptionNum":null,"tagList":[{"discountType":"FIXED_ACTIVITY","discountList":null}]}')
  expect([limitText(line, false), mealTerms(line, false).max, redemptionTerms(line).max]).toEqual(['限购5份', 5, Infinity])
  expect([shownTags(null), exceededActivity(line)]).toEqual([[], undefined])
})

test('what has been redeemed is deleted with the last of its lines only', () => {
  const line = (itemKey: string, activityId?: string, shoppingCartItemType = 'NORMAL') =>
    ({ itemKey, activityId, shoppingCartItemType }) as ShoppingCartItem
  const lines = [line('a', 'add-on'), line('b', 'add-on'), line('redeemed', 'add-on', 'ADDITIONAL'), line('c')]
  // The redeemed line counts as ticked in both cases, so it is the unticked b of the same activity
  // that keeps it out of the first result. Unticking c, which has no activity, does not touch it.
  const chosen = (...unticked: string[]) => chosenLines(lines, ({ itemKey }) => !unticked.includes(itemKey)).map(({ itemKey }) => itemKey)
  expect(chosen('b')).toEqual(['a', 'c'])
  expect(chosen('c')).toEqual(['a', 'b', 'redeemed'])
})
