/*
 * Checks the faults of a date range and the fallback for a broken question.
 */
import { expect, test } from 'vitest'
import { handedOver, rangeFault } from './period'

test.each([
  ['2024-05-07', '2024-05-07', undefined],
  ['2024-05-08', '2024-05-07', '开始时间大于结束时间'],
  ['', '2024-05-07', '请选择开始时间'],
  ['2024-05-08', '', '请选择结束时间'],
])('from "%s" to "%s": %s', (startDate, endDate, fault) => {
  expect(rangeFault({ startDate, endDate })).toBe(fault)
})

// The JSON breaks off inside a string and cannot be parsed, so only the defaults remain.
test('an address that was cut short asks about today', () => {
  expect(handedOver('{"dateType":"MON')).toEqual({ keyword: '', dateType: 'TODAY', startDate: '', endDate: '' })
})
