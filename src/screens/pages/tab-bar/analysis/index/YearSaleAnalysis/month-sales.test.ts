/*
 * Checks how months are placed, how the amount axis is rounded and how the line of totals is made
 * up.
 */
import { expect, test } from 'vitest'
import { unitOf } from '@/components/chart/formatters'
import { amountsByMonth, axisEnd, monthLabel, withTotal } from './month-sales'

const month = (countTime: string, orderAmount: string) => ({ countTime, orderAmount, monthOnMonthGrowth: '-', yearOnYearGrowth: '-' })

// Months are given out of order and with gaps: April still lands at index 3, and January, which is
// missing, is null rather than 0.
test('a month stands in its own place, whatever was left out before it', () => {
  expect(amountsByMonth([month('2024-04', '1,200.50'), month('2024-02', '0')]))
    .toEqual([null, 0, null, 1200.5, ...Array.from({ length: 8 }, () => null)])
})

// The first digit goes up by one: 95000 gives (9 + 1) × 10000. Amounts below 10 count as 10, so 0
// ends at 20.
test.each([
  [0, 20, '元'],
  [999, 1000, '元'],
  [12345.67, 20000, '千'],
  [95000, 100000, '万'],
])('with %d as the highest amount the axis ends at %d and counts in %s', (highest, end, unit) => {
  expect([axisEnd(highest), unitOf(axisEnd(highest))]).toEqual([end, unit])
})

test('the server\'s total goes before the sum of the months', () => {
  const months = [month('2024-01', '1,000.10'), month('2024-02', '0.20')]
  expect(withTotal(months).at(-1)).toMatchObject({ orderAmount: 1000.3, yearOnYearGrowth: '-' })
  expect(withTotal(months, { orderAmount: '1,000.40', yearOnYearGrowth: '12.5' }).at(-1))
    .toMatchObject({ orderAmount: '1,000.40', yearOnYearGrowth: '12.5' })
  expect(withTotal(months).map(({ countTime }) => monthLabel(countTime))).toEqual(['01月', '02月', '合计'])
})
