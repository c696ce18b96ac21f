/*
 * Checks the sort condition that taps on the arrows lead to, and which expiry dates count as near.
 */
import { expect, test } from 'vitest'
import { toggled } from '@/components/lists/key-sort'
import { isNearExpiry, sortCondition } from './lot-sort'

test('the same arrow twice gives no order, another one its own', () => {
  const byStock = toggled(undefined, { key: 'stockQuantitySort', direction: 'ASC' })
  expect(sortCondition(byStock)).toEqual({ stockQuantitySort: 'ASC' })
  expect(sortCondition(toggled(byStock, { key: 'stockQuantitySort', direction: 'DESC' }))).toEqual({ stockQuantitySort: 'DESC' })
  expect(sortCondition(toggled(byStock, { key: 'stockQuantitySort', direction: 'ASC' }))).toEqual({})
})

// Both times are local midnights or close to it. July 20 is 200 days away, 17_280_000_000 ms and
// within the limit; October 28 is 300 days away, 25_920_000_000 ms and beyond it.
test.each([
  ['2026-01-01', true],
  ['2026-07-20', true],
  ['2026-10-28', false],
  ['', false],
])('seen on the first of January, expiry on "%s" is near: %s', (expDate, isNear) => {
  expect(isNearExpiry(expDate, new Date(2026, 0, 1).getTime())).toBe(isNear)
})
