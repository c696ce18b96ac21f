import { toRaw } from 'vue'
import { getTime } from '@/core/util/dates'

/** First and last day as "2024-05-07"; empty for no range. */
export type DateRange = [first: string, last: string] | []

const dayCounts = new WeakMap<DateRange, number>()

/** The last `count` days, today among them. */
export function lastDays(count: number): [string, string] {
  const today = new Date()
  const first = new Date(today.getFullYear(), today.getMonth(), today.getDate() - count + 1)
  const range: [string, string] = [getTime('yyyy-MM-dd', first), getTime('yyyy-MM-dd', today)]
  dayCounts.set(range, count)
  return range
}

/** A range as it is now: the last thirty days go on being that when the page stays open over midnight. */
export function presentRange(range: DateRange): DateRange {
  const count = dayCounts.get(toRaw(range))
  return count ? lastDays(count) : range
}

/** The range as the server's lists take it: from the first moment of the first day to the last of the last. */
export function rangeTimes(range: DateRange) {
  const [first, last] = presentRange(range)
  return { startDate: first ? `${first} 00:00:00` : '', endDate: last ? `${last} 23:59:59` : '' }
}
