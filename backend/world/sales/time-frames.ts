/*
 * Turns a named time frame into a span of milliseconds, from its first midnight up to the start of
 * the next such frame. Each entry of `starts` gives only a beginning; `periodOf` calls it twice,
 * so no frame needs a rule for its end.
 */
import type { TimeFrame } from '../../../src/records/sales/sales-figures.ts'
import { DAY, midnight } from '../time.ts'

export interface Period { from: number, until: number }

const day = (date: Date, days: number) => new Date(date.getFullYear(), date.getMonth(), date.getDate() + days)
const month = (date: Date, months: number) => new Date(date.getFullYear(), date.getMonth() + months)
const year = (date: Date, years: number) => new Date(date.getFullYear() + years, 0)

const starts: Record<TimeFrame, (now: Date, back: number) => Date> = {
  TODAY: (now, back) => day(now, -back),
  YESTERDAY: (now, back) => day(now, -1 - back),
  MONTH: (now, back) => month(now, -back),
  LASTMONTH: (now, back) => month(now, -1 - back),
  QUARTER: (now, back) => month(new Date(now.getFullYear(), Math.floor(now.getMonth() / 3) * 3), -3 * back),
  THISYEAR: (now, back) => year(now, -back),
}

/** The calendar's days, months, quarters and years; `back` ones before. */
export function periodOf(frame: TimeFrame, back = 0): Period {
  const now = new Date()
  // One step less back is the start of the following period: for MONTH on 15 March with `back` 0,
  // this gives 1 March until 1 April.
  return { from: starts[frame](now, back).getTime(), until: starts[frame](now, back - 1).getTime() }
}

export const isTimeFrame = (code?: string): code is TimeFrame => Boolean(code && code in starts)

export const yearPeriod = (isYear?: string) => periodOf('THISYEAR', isYear === 'N' ? 1 : 0)

/** From the first of January of last year to today. */
export const daysSinceLastYear = () => Math.round((midnight() - periodOf('THISYEAR', 1).from) / DAY)
