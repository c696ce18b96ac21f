type Part = 'yyyy' | 'MM' | 'dd' | 'HH' | 'mm' | 'ss'
type TextFormat =
  | 'yyyy-MM-dd HH:mm:ss'
  | 'yyyy/MM/dd HH:mm:ss' | 'yyyy-MM-dd HH:mm' | 'MM-dd HH:mm' | 'yyyy-MM-dd' | 'yyyy/MM/dd' | 'yyyy-MM' | 'timeStamp-10'
type Time = string | number | Date | null

/** A date as text, or one part of it as a number. "yyyy-MM" gives the month without a leading zero. */
export function getTime(format?: TextFormat, time?: Time): string
export function getTime(format: Part | 'timeStamp-13', time?: Time): number
export function getTime(format: TextFormat | Part | 'timeStamp-13' = 'yyyy-MM-dd HH:mm:ss', time?: Time): string | number {
  const date = toDate(time)
  const parts: Record<Part, number> = {
    yyyy: date.getFullYear(),
    MM: date.getMonth() + 1,
    dd: date.getDate(),
    HH: date.getHours(),
    mm: date.getMinutes(),
    ss: date.getSeconds(),
  }
  switch (format) {
    case 'timeStamp-13': return date.getTime()
    case 'timeStamp-10': return String(date.getTime()).slice(0, 10)
    case 'yyyy-MM': return `${parts.yyyy}-${parts.MM}`
  }
  if (format in parts)
    return parts[format as Part]
  return format.replace(/yyyy|MM|dd|HH|mm|ss/g, part => String(parts[part as Part]).padStart(2, '0'))
}

function toDate(time?: Time): Date {
  if (time === undefined || time === null || time === '')
    return new Date()
  // With "-" a date alone would count as UTC, and some phones refuse one with a time.
  return new Date(typeof time === 'string' ? time.replaceAll('-', '/') : time)
}

/** A time to be read; "-" for what is none. */
export function writtenTime(time?: string | null, format: TextFormat = 'yyyy-MM-dd HH:mm:ss'): string {
  const text = time ? getTime(format, time) : ''
  return text && !text.includes('NaN') ? text : '-'
}
