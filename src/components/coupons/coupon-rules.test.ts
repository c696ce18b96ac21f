/*
 * Checks the wording of offered and held coupons, and the step that a coupon leads to, with tables
 * of cases. The first tables fix the face and the validity text that follow from a coupon's
 * fields. The table of steps runs nextStep and isGone on the same counts, because the two judge
 * them separately and have to agree.
 */
import type { CouponVo } from '@/records/goods/coupon'
import { expect, test } from 'vitest'
import { couponFace, heldValidityText, validityText } from './coupon-rules'
import { isGone, nextStep } from './coupon-steps'

test.each([
  ['FULL_REDUCTION', 'NONE', '300.00', '￥20元', '无门槛使用'],
  ['FULL_REDUCTION', 'FULL_AMOUNT', '1,300.50', '￥20元', '满1300.5元使用'],
  ['DISCOUNT', 'FULL_AMOUNT', '200.00', '9.5折', '特定商品9.5折'],
] as const)('%s with threshold %s of %s reads %s, %s', (couponType, thresholdType, fullAmount, shown, terms) => {
  // Every row carries both a reduction and a discount, so the type alone decides which of them is
  // shown. The reduction goes through $parseFloat, which turns "20.00" into 20; the discount is
  // shown as the string it is.
  const face = couponFace({ couponType, thresholdType, fullAmount, fullReductionAmount: '20.00', discount: '9.5' } as CouponVo)
  expect([face.value.before, face.value.figure, face.value.after].join('')).toBe(shown)
  expect(face.terms).toBe(terms)
})

// The first two rows have no useValidDay and so fall through to the dates, where an empty start
// becomes "-".
test.each([
  [{ useStartTime: '2024-05-01 00:00:00', useEndTime: '2024-12-31' }, '有效期：2024.5.1-2024.12.31'],
  [{ useStartTime: '', useEndTime: '2024-12-31' }, '有效期：--2024.12.31'],
  [{ useStartTime: '', useEndTime: '', useValidDay: 7, useTimeType: 'IN_THE_DAY' }, '领券当日起7天内可用'],
  [{ useStartTime: '', useEndTime: '', useValidDay: 7, useTimeType: 'TIMES_OF_THE_DAY' }, '领券次日起7天内可用'],
] as const)('%j is valid: %s', (coupon, text) => {
  expect(validityText(coupon)).toBe(text)
})

test.each([
  ['new', {}, '代客领券', false],
  ['not open yet', { couponStatus: '未开始' }, '领券预告', false],
  ['received, more allowed', { userReceivedQuantity: 1 }, '继续领取', false],
  ['received as often as allowed', { userReceivedQuantity: 2 }, '立即使用', false],
  ['received without a limit', { userReceivedQuantity: 9, isLimitTimes: 'N' }, '继续领取', false],
  ['received, none left for others', { userReceivedQuantity: 1, remainQuantity: 0 }, '立即使用', false],
  ['used as often as allowed', { userReceivedQuantity: 2, useQuantity: 2 }, '代客领券', true],
  ['all gone to others', { remainQuantity: 0 }, '代客领券', true],
] as const)('a coupon that is %s', (_, counts, step, gone) => {
  // The counts of a row come last and override the defaults: five left, at most two per customer,
  // none received.
  const coupon = { couponStatus: '进行中', remainQuantity: 5, isLimitTimes: 'Y', limitNumber: 2, ...counts } as const
  // With two received, two used and a limit of two, neither receiving nor using is open, so the
  // step falls through to the last one. The coupon is gone although five remain for others.
  expect([nextStep(coupon), isGone(coupon)]).toEqual([step, gone])
})

test('the days of a held coupon count only where it goes by days', () => {
  const coupon = { useValidDay: 7, startTime: '2024-05-01 00:00:00', failureTime: '2024-05-31' }
  expect(heldValidityText({ ...coupon, useTimeType: 'TIMES_OF_THE_DAY' })).toBe('领券次日起7天内可用')
  // Without a useTimeType the seven days are ignored and the first ten characters of each time are
  // shown.
  expect(heldValidityText(coupon)).toBe('2024-05-01至2024-05-31')
})
