import { getTime } from '@/core/util/dates'

const dayOf = (time: string) => new Date(`${time.slice(0, 10).replaceAll('-', '/')} 00:00:00`)

/** The last moment of a period of so many days that begins at `start`; nothing when that is no date. */
export function endOfDays(start: string, days: number): string | undefined {
  const end = dayOf(start)
  end.setDate(end.getDate() + days - 1)
  return Number.isNaN(end.getTime()) ? undefined : `${getTime('yyyy-MM-dd', end)} 23:59:59`
}

/** Calendar days from start to end, both included; negative when the end lies before the start. */
export function daysBetween(start: string, end: string): number {
  // A change of the clocks makes a day longer or shorter.
  const days = Math.round((dayOf(end).getTime() - dayOf(start).getTime()) / 86_400_000)
  return days < 0 ? days : days + 1
}
