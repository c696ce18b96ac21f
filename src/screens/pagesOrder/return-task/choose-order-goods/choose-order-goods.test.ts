/*
 * Checks the first and last day of the quick date ranges, and the words that refuse a typed
 * quantity.
 */
import { expect, test } from 'vitest'
import { quantityRefusal } from './quantity'
import { quickRange } from './sales-search'

// Three months before 31 May would be 31 February; as February 2025 has 28 days, the date rolls
// over to 3 March.
test.each([
  [1, '2026-03-01', '2026-01-31'],
  [3, '2025-05-31', '2025-03-03'],
  [12, '2028-02-29', '2027-03-01'],
])('%i months up to %s begin on %s', (months, today, firstDay) => {
  expect(quickRange(months, new Date(`${today}T12:00`))).toEqual({ firstDay, lastDay: today })
})

test.each([
  ['', '请输入退货数量'],
  ['0', '请输入退货数量'],
  ['1.2.3', '请输入退货数量'],
  ['5', undefined],
  ['6', '超过最大可退数量'],
  ['-1', '数量必须大于0'],
])('"%s" of five that can go back: %s', (typed, refusal) => {
  expect(quantityRefusal(typed, 5)).toBe(refusal)
})
