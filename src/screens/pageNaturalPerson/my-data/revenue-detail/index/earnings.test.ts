/*
 * Checks the period that is asked for, the years and months on offer, and the way from earnings
 * records to chart columns. A fixed day stands for today, so the results do not depend on the
 * clock.
 */
import { expect, test } from 'vitest'
import { columnsOf, earningsChart } from './columns'
import { earningsCondition, monthNames, yearsUntil } from './period'

/**
 * Months count from 0 here: this is 9 June 2026.
 */
const today = new Date(2026, 5, 9)

test.each([
  ['estimate', 'day', 2026, 6, '2026-6-01', '2026-6-9'],
  ['estimate', 'day', 2026, 0, '2026-01-01', '2026-6-9'],
  ['estimate', 'day', 2026, 2, '2026-2-01', '2026-02-28'],
  ['estimate', 'day', 2024, 2, '2024-2-01', '2024-02-29'],
  ['estimate', 'day', 2025, 6, '2025-6-01', '2025-06-30'],
  ['estimate', 'day', 2025, 0, '2025-01-01', '2025-12-31'],
  ['estimate', 'month', 2026, 3, '2026-01-01', '2026-6-9'],
  ['estimate', 'month', 2025, 3, '2025-01-01', '2025-12-31'],
  ['settlement', 'day', 2026, 3, '2026-01-01', '2026-6-9'],
  ['settlement', 'day', 2025, 3, '2025-01-01', '2025-12-31'],
] as const)('%s by %s of %i, month %i, is from %s to %s', (earningsType, timeType, year, month, first, last) => {
  // The month counts for estimates by day alone. Settlements of 2026 with month 3 still start on
  // 2026-01-01, and their `timeType` becomes month even when day was chosen.
  expect(earningsCondition({ earningsType, timeType }, { year, month }, today)).toEqual({
    earningsType,
    timeType: earningsType === 'settlement' ? 'month' : timeType,
    startTime: `${first} 00:00:00`,
    endTime: `${last} 23:59:59`,
  })
})

test('only what has begun can be chosen', () => {
  expect(yearsUntil(today)).toEqual([2024, 2025, 2026])
  // On 31 January one month has begun, which leaves the whole year and 1月.
  expect(monthNames(2026, new Date(2026, 0, 31))).toEqual(['全年', '1月'])
  expect(monthNames(2025, today)).toHaveLength(13)
})

test('the newest column stands first from the right, and commas do not cut an amount', () => {
  const days = [
    { orderCreateDate: '2026-06-01 00:00:00', estimateAmount: '1,234.50' },
    { orderCreateDate: '2026-05-31 00:00:00', estimateAmount: '8.00' },
  ]
  // The records stay newest first; the inverse axis is what puts 06-01 at the right.
  expect(earningsChart(columnsOf(days, { earningsType: 'estimate', timeType: 'day' }), '预估收益', 0)).toMatchObject({
    xAxis: { inverse: true, data: ['06-01', '05-31'] },
    series: [{ data: [1234.5, 8] }],
  })
  // Grouped by month, the label comes from "06" read as a number, which drops the zero.
  expect(columnsOf([{ settlementTime: '2026-06-01 00:00:00', settlementAmount: '2.00' }], {
    earningsType: 'settlement',
    timeType: 'month',
  })).toEqual([{ label: '6月', amount: 2 }])
})
