import { getTime } from '@/core/util/dates'

/** First and last day as "2024-05-07"; empty for no range. */
export type DateRange = [first: string, last: string] | []

/** The last `count` days, today among them. */
export function lastDays(count: number, today = new Date()): [string, string] {
  const first = new Date(today.getFullYear(), today.getMonth(), today.getDate() - count + 1)
  return [getTime('yyyy-MM-dd', first), getTime('yyyy-MM-dd', today)]
}

/** The range as the server's lists take it: from the first moment of the first day to the last of the last. */
export const rangeTimes = ([first, last]: DateRange) => ({
  startDate: first ? `${first} 00:00:00` : '',
  endDate: last ? `${last} 23:59:59` : '',
})
