import type { ReturnSalesCondition } from '@/records/after-sales/return-task'
import { rangeTimes } from '@/components/pickers/date-range'
import { getTime } from '@/core/util/dates'

/** What the user has entered to find sales. */
export interface SalesSearch {
  productNm: string
  productCode: string
  salesId: string
  firstDay: string
  lastDay: string
}

export const quickRanges = [
  { label: '30天内', months: 1 },
  { label: '3个月内', months: 3 },
  { label: '6个月内', months: 6 },
  { label: '1年内', months: 12 },
]

/**
 * Up to today. A month means thirty days; further back it is the same day of an earlier month,
 * or what follows that month where it has no such day.
 */
export function quickRange(months: number, today = new Date()): Pick<SalesSearch, 'firstDay' | 'lastDay'> {
  const [year, month, day] = [today.getFullYear(), today.getMonth(), today.getDate()]
  const first = months === 1 ? new Date(year, month, day - 29) : new Date(year, month - months, day)
  return { firstDay: getTime('yyyy-MM-dd', first), lastDay: getTime('yyyy-MM-dd', today) }
}

export const usualForm = (): SalesSearch => ({ productNm: '', productCode: '', salesId: '', ...quickRange(1) })

/** What is empty restricts nothing and is not sent. */
export const conditionOf = ({ firstDay, lastDay, ...texts }: SalesSearch): Omit<ReturnSalesCondition, 'buyersId'> =>
  ({ ...Object.fromEntries(Object.entries(texts).filter(([, text]) => text)), ...rangeTimes([firstDay, lastDay]) })
