import type { MonthSalesVo, YearSalesTotalVo } from '@/records/sales/sales-figures'
import { sumOf } from '@/components/sales-report/sums'
import { $parseFloat } from '@/core/util/amount'

/** This year's months and those of the last. */
export interface YearMonths { now: MonthSalesVo[], before: MonthSalesVo[] }

const monthOf = (countTime: string | number = '') => String(countTime).slice(5, 7)

/** "03月" for "2024-03"; the line of totals keeps its name. */
export const monthLabel = (countTime: string | number = '-') => monthOf(countTime) ? `${monthOf(countTime)}月` : String(countTime)

export const calendar = Array.from({ length: 12 }, (_, month) => String(month + 1).padStart(2, '0'))

/** The amount of each month from January on; null where there is none. */
export function amountsByMonth(months: readonly MonthSalesVo[]): (number | null)[] {
  const amounts = new Map(months.map(({ countTime, orderAmount }) => [monthOf(countTime), $parseFloat(orderAmount)]))
  return calendar.map(month => amounts.get(month) ?? null)
}

/** Where the axis of amounts ends: the next round figure above the highest one. */
export function axisEnd(highest: number): number {
  const digits = String(Math.trunc(Math.max(highest, 10)))
  return (Number(digits[0]) + 1) * 10 ** (digits.length - 1)
}

export const axisOf = ({ now, before }: YearMonths) =>
  axisEnd(Math.max(...[...amountsByMonth(now), ...amountsByMonth(before)].map(amount => amount || 0)))

/** The months with a line of totals below them; the server's total goes before their sum. */
export const withTotal = (
  months: readonly MonthSalesVo[],
  total?: YearSalesTotalVo,
): (Omit<MonthSalesVo, 'orderAmount'> & { orderAmount: string | number })[] =>
  [...months, { countTime: '合计', monthOnMonthGrowth: '-', yearOnYearGrowth: '-', orderAmount: sumOf(months, 'orderAmount'), ...total }]
