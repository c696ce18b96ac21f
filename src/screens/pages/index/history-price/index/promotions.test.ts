/*
 * Checks how running and past promotions are put into words, and which price field the tags of a
 * product call for. Inputs carry just the fields that matter and are cast to the full records
 * where needed.
 */
import type { ProductVo } from '@/records/goods/goods'
import type { PastPromotion } from '@/records/goods/goods-prices'
import { expect, test } from 'vitest'
import { priceField } from '@/components/goods/promotions'
import { promotionText, runningPromotions, startDay } from './promotions'

// The coupon text '券后 ¥9' only has to be there; its own words do not appear in the result.
test.each([
  ['both kinds of set meals are one', ['FIXED_PACKAGE', 'COLLOCATION_PACKAGE', 'FIXED'], '', ['优惠套餐', '一口价']],
  ['unknown kinds are left out', ['NEW_YEAR'], '', []],
  ['coupons come last', ['DISCOUNT'], '券后 ¥9', ['限时折扣', '优惠券']],
])('%s', (_, kinds, discountAmountDesc, labels) => {
  const tagList = kinds.map(activityType => ({ activityType }))
  expect(runningPromotions({ tagList, discountAmountDesc } as ProductVo)).toEqual(labels)
})

// A coupon reads by its name. A fixed price reads as one amount when both limits are 9, and as a
// range when they are 8.5 and 9.
test.each([
  [{ activityType: 'COUPON_ACTIVITY', activityTypeName: '优惠券活动', activityName: '满100减5' }, '优惠券: 满100减5'],
  [{ activityType: 'FIXED_ACTIVITY', activityTypeName: '一口价活动', minActivityPrice: 9, maxActivityPrice: 9 }, '一口价: ¥9元'],
  [{ activityType: 'FIXED_ACTIVITY', activityTypeName: '一口价活动', minActivityPrice: 8.5, maxActivityPrice: 9 }, '一口价: ¥8.5元~¥9元'],
])('a past promotion reads %#', (promotion, text) => {
  expect(promotionText(promotion as PastPromotion)).toBe(text)
})

test('a day loses its characters', () => {
  expect(startDay({ activityStartDate: '2024年01月05日' })).toBe('2024-01-05')
})

// Goods left are not enough: 'COUPON' with 5 left still gives `salePrice`. In the last row the
// group activity with 3 left decides, although the two tags before it have run out.
test.each([
  ['as long as goods are left', [['FIXED', 5]], 'price'],
  ['not when they are gone', [['FIXED', 0]], 'salePrice'],
  ['not for promotions without a price', [['COUPON', 5]], 'salePrice'],
  ['by the last one', [['DISCOUNT', 0], ['COUPON', 0], ['GROUP_ACTIVITY', 3]], 'price'],
] as const)('the promotion price counts %s', (_, tags, field) => {
  expect(priceField(tags.map(([activityType, residueActivityNum]) => ({ activityType, residueActivityNum })))).toBe(field)
})
