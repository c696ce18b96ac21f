export const DAY = 86_400_000

const two = (part: number) => String(part).padStart(2, '0')

/** "2025-03-09" */
export function dateText(time: number) {
  const date = new Date(time)
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`
}

/** "2025-03-09 08:05:00" */
export function timeText(time: number) {
  const date = new Date(time)
  return `${dateText(time)} ${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}`
}

/** Midnight of a day; `back` days before today. */
export function midnight(back = 0) {
  const date = new Date()
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() - back).getTime()
}

/** The midnight that so many months ago began the same day. */
export function monthsAgo(months: number) {
  const date = new Date()
  return new Date(date.getFullYear(), date.getMonth() - months, date.getDate()).getTime()
}

/** The moment that "2025-03-09" or "2025-03-09 08:05:00" means here; none for an empty or wrong text. */
export function momentOf(text = '') {
  const time = new Date(text.length > 10 ? text.replace(' ', 'T') : `${text}T00:00:00`).getTime()
  return Number.isNaN(time) ? undefined : time
}

/** Whether a moment lies between two such texts, the last second or day included; an empty one sets no limit. */
export function within(startDate?: string, endDate = ''): (time: number) => boolean {
  const from = momentOf(startDate) ?? 0
  const to = (momentOf(endDate) ?? Infinity) + (endDate.length > 10 ? 999 : DAY - 1)
  return time => time >= from && time <= to
}

const isWorkingDay = (time: number) => new Date(time).getDay() % 6 !== 0

/** The same time of day, so many working days later. */
export function workingDaysAfter(time: number, days: number): number {
  while (days) if (isWorkingDay(time += DAY)) days--
  return time
}

/** How many working days have gone by. */
export function workingDaysSince(time: number): number {
  let days = 0
  while ((time += DAY) <= Date.now()) if (isWorkingDay(time)) days++
  return days
}
