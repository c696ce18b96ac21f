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
