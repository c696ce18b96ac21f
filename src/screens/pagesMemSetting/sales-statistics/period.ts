import type { SoldCondition } from '@/records/sales/sales-statistics'
import { handedRecord } from '@/core/util/handed-record'

export type Period = Pick<SoldCondition, 'dateType' | 'startDate' | 'endDate'>

export const today: Period = { dateType: 'TODAY', startDate: '', endDate: '' }

export const periodTabs = [
  { label: '今日', dateType: 'TODAY' },
  { label: '本月', dateType: 'MONTH' },
] as const

/** What is wrong with two days, written as "2024-05-07". */
export function rangeFault({ startDate, endDate }: Pick<Period, 'startDate' | 'endDate'>): string | undefined {
  if (startDate && endDate && startDate > endDate)
    return '开始时间大于结束时间'
  return !startDate ? '请选择开始时间' : !endDate ? '请选择结束时间' : undefined
}

/** The goods list hands its question on as JSON; an address that was cut short asks about today. */
export const handedOver = (text?: string): SoldCondition => ({ keyword: '', ...today, ...handedRecord<SoldCondition>(text) })
