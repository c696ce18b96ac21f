/*
 * Checks what one tap on plus or minus makes of a quantity, and what a list of tags leaves to
 * show. The quantities go through `limitsOf` first, so the cases also fix which goods field gives
 * the least and which gives the step.
 */
import type { CouponGoodsTag } from '@/records/goods/coupon-goods'
import { expect, test } from 'vitest'
import { limitsOf, promotionsOf, tapped } from './coupon-goods'

// With `minBuyMultiple` 2 alone the least is 2 as well, so one down from 2 gives 0.
test.each([
  [10, 'down', { minOrderQuantity: 10, minBuyMultiple: 5 }, 0],
  [15, 'down', { minOrderQuantity: 10, minBuyMultiple: 5 }, 10],
  [4, 'up', { minOrderQuantity: 2, minBuyMultiple: 2 }, 6],
  [2, 'down', { minBuyMultiple: 2 }, 0],
  [3, 'up', { minOrderQuantity: 3 }, 6],
  // Put into the cart elsewhere, at the ordinary price.
  [3, 'up', { minOrderQuantity: 10, minBuyMultiple: 5 }, 10],
  [3, 'down', { minOrderQuantity: 10, minBuyMultiple: 5 }, 0],
] as const)('from %d one tap %s with %j gives %d', (quantity, direction, goods, next) => {
  expect(tapped(quantity, direction, limitsOf(goods))).toBe(next)
})

test('the last promotion with a picture covers the others, which are no labels then', () => {
  const tag = (fields: Partial<CouponGoodsTag>) => ({ activityId: 'a', activityType: 'DISCOUNT', ...fields }) as CouponGoodsTag
  // The picture comes from `last`, but the limit of 5 from here: `last` is pictured and has no
  // limit.
  const first = tag({ fileUrl: '1.png', tag: '秒杀', limitQuantity: 5 })
  const last = tag({ fileUrl: '2.png', tag: '特惠' })
  const coupon = tag({ activityType: 'COUPON', fileUrl: '3.png', couponDescribe: '满100减5' })
  expect(promotionsOf({ tagList: [first, last, coupon], unit: '盒' }))
    .toEqual({ picture: last, limit: '限购5盒', activity: undefined, coupon: '满100减5' })
  // `toEqual` passes over undefined keys, so only the empty limit needs naming.
  expect(promotionsOf({})).toEqual({ limit: '' })
})
