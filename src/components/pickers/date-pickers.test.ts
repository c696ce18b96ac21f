/*
 * Checks the reckoning behind the date pickers: fitting a date into its limits, the values that
 * the wheels offer, and ranges that follow the clock. Dates are written as text and read into
 * parts by two small helpers.
 */
import type { DateRange } from './date-range'
import { afterEach, expect, test, vi } from 'vitest'
import { reactive } from 'vue'
import { lastDays, presentRange, rangeTimes } from './date-range'
import { dateWheels, fitDate, readDate } from './date-wheels'

afterEach(() => void vi.useRealTimers())

/**
 * "2024-02-31" becomes [2024, 2, 31, 0, 0]; the day need not exist, since fitting it is what is
 * tested.
 */
const full = (text: string) => readDate(text, [0, 1, 1, 0, 0])
const span = (text: string) => text.split(' to ').map(full) as [number[], number[]]

test.each([
  ['2024-02-31', '1900-01-01 to 2099-12-31', '2024-02-29'],
  ['2024-09-20', '1900-01-01 to 2024-05-10', '2024-05-10'],
  ['2023-09-20', '1900-01-01 to 2024-05-10', '2023-09-20'],
  ['2024-03-01 08:00', '2024-03-01 09:30 to 2024-03-02 00:00', '2024-03-01 09:30'],
])('%s within %s becomes %s', (date, limits, fitted) => {
  expect(fitDate(full(date), ...span(limits))).toEqual(full(fitted))
})

test('the wheels offer what the limits leave', () => {
  // 2024 is the year of the upper limit only, so the months run from 01, not 06, and end at 02.
  const offered = dateWheels('day', full('2024-02-10'), ...span('2023-06-15 to 2024-02-20'))
    .map(wheel => `${wheel[0]!.text}-${wheel.at(-1)!.text}`)
  expect(offered).toEqual(['2023年-2024年', '01月-02月', '01日-20日'])
})

test.each([
  [1, '2024-03-01'],
  [30, '2024-02-01'],
  [365, '2023-03-03'],
])('the last %i days begin on %s', (count, first) => {
  // Half an hour after local midnight, when the date in UTC may still be the day before. The month
  // counts from 0, so this is 1 March of a leap year.
  vi.useFakeTimers({ now: new Date(2024, 2, 1, 0, 30) })
  expect(lastDays(count)).toEqual([first, '2024-03-01'])
})

test('after midnight the last days reach until the new day; chosen days stay', () => {
  vi.useFakeTimers({ now: new Date(2024, 1, 29, 23, 59) })
  // `reactive` hands out a proxy of the range, and its day count is found only through `toRaw`.
  // `chosen` has no count and stays, though it holds the same days.
  const search = reactive({ usual: lastDays(2), chosen: ['2024-02-28', '2024-02-29'] as DateRange })
  vi.setSystemTime(new Date(2024, 2, 1, 0, 1))
  expect(rangeTimes(search.usual)).toEqual({ startDate: '2024-02-29 00:00:00', endDate: '2024-03-01 23:59:59' })
  expect(presentRange(search.chosen)).toEqual(['2024-02-28', '2024-02-29'])
})
