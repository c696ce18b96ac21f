import { expect, test } from 'vitest'
import { couponTerms, shortDate } from './coupon-rules'

test.each([
  ['FULL_REDUCTION', 'NONE', '300.00', '无门槛使用'],
  ['FULL_REDUCTION', 'FULL_AMOUNT', '1,300.50', '满1300.5元使用'],
  ['DISCOUNT', 'FULL_AMOUNT', '200.00', '特定商品9.5折'],
] as const)('%s with threshold %s of %s reads %s', (couponType, thresholdType, fullAmount, terms) => {
  expect(couponTerms({ couponType, thresholdType, fullAmount, discount: '9.5' })).toBe(terms)
})

test.each([
  ['2024-05-01 00:00:00', '2024.5.1'],
  ['2024-12-31', '2024.12.31'],
  ['', '-'],
])('the date "%s" is shown as %s', (time, shown) => {
  expect(shortDate(time)).toBe(shown)
})
