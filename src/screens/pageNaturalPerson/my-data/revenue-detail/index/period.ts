import type { SettlementDetailCondition } from '@/records/promoters/promoter-earnings'

const firstYear = 2024

/** A year, and one of its months; 0 is the whole year. */
export interface Period { year: number, month: number }

/** The oldest first. A phone that lives in the past still has one to choose. */
export const yearsUntil = (today: Date) =>
  Array.from({ length: Math.max(1, today.getFullYear() - firstYear + 1) }, (_, index) => firstYear + index)

/** "全年" and the months that have begun; a month's place is its number. */
export function monthNames(year: number, today: Date): string[] {
  const count = year === today.getFullYear() ? today.getMonth() + 1 : 12
  return ['全年', ...Array.from({ length: count }, (_, index) => `${index + 1}月`)]
}

type Kind = Pick<SettlementDetailCondition, 'earningsType' | 'timeType'>

/** What the server is asked for. It takes months and days without leading zeros, but the end of a past month with them. */
export function earningsCondition({ earningsType, timeType }: Kind, { year, month }: Period, today: Date): SettlementDetailCondition {
  const isByDay = earningsType === 'estimate' && timeType === 'day'
  const chosen = isByDay ? month : 0
  const isThisYear = year === today.getFullYear()
  const thisMonth = today.getMonth() + 1
  const lastDay = new Date(year, chosen, 0).getDate()
  const end = chosen && !(isThisYear && chosen === thisMonth)
    ? `${String(chosen).padStart(2, '0')}-${lastDay}`
    : isThisYear ? `${thisMonth}-${today.getDate()}` : '12-31'
  return {
    earningsType,
    timeType: isByDay ? 'day' : 'month',
    startTime: `${year}-${chosen || '01'}-01 00:00:00`,
    endTime: `${year}-${end} 23:59:59`,
  }
}
