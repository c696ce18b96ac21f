import { getTime } from '@/core/util/dates'

/** A time of the approval service; "-" for what is none. */
export function writtenTime(time?: string | null, format: 'yyyy-MM-dd HH:mm:ss' | 'yyyy-MM-dd HH:mm' = 'yyyy-MM-dd HH:mm:ss'): string {
  const text = time ? getTime(format, time) : ''
  return text && !text.includes('NaN') ? text : '-'
}
