/*
 * Checks the limits at which sales and counts change their form.
 */
import { expect, test } from 'vitest'
import { countText, salesAmount } from './sale-data'

// 10000 itself stays a number in yuan; 10000.01 is divided by 10000 and rounded to the string
// '1.00'.
test.each([
  [null, '-', '销售金额'],
  [0, 0, '销售金额'],
  [10000, 10000, '销售金额'],
  [10000.01, '1.00', '销售金额(万)'],
  [99999, '10.00', '销售金额(万)'],
])('sales of %s yuan show %s as %s', (amount, value, label) => {
  expect(salesAmount(amount)).toEqual({ value, label })
})

test.each([
  [null, '-'],
  [undefined, undefined],
  [9999, 9999],
  [10000, '9999+'],
])('a count of %s shows %s', (count, text) => {
  expect(countText(count)).toBe(text)
})
