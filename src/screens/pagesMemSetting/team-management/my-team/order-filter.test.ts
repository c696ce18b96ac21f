/*
 * Checks changing one end of a date range and searching with only one end given.
 */
import { expect, test } from 'vitest'
import { missingDay, withDay } from './order-filter'

/**
 * Times are part of the dates: a first and last day that are equal still make a valid range, from
 * 00:00:00 to 23:59:59.
 */
const march = { startDate: '2025-03-05 00:00:00', endDate: '2025-03-09 23:59:59' }

test.each([
  ['endDate', '2025-03-05', { ...march, endDate: '2025-03-05 23:59:59' }],
  ['endDate', '2025-03-04', '结束时间小于开始时间'],
  ['startDate', '2025-03-09', { ...march, startDate: '2025-03-09 00:00:00' }],
  ['startDate', '2025-03-10', '开始时间大于结束时间'],
] as const)('%s changed to %s', (end, day, expected) => {
  expect(withDay(march, end, day)).toEqual(expected)
})

test.each([
  [march, undefined],
  [{ startDate: '', endDate: '' }, undefined],
  [{ ...march, endDate: '' }, '请输入结束日期'],
  [{ ...march, startDate: '' }, '请输入开始日期'],
])('a search from %o', (dates, missing) => {
  expect(missingDay(dates)).toBe(missing)
})
