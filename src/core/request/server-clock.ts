import { getTime } from '../util/dates'

/** By how many ms, at least, the server's clock is ahead of the phone's. Undefined until an answer has told its time. */
let serverLead: number | undefined

/** By how many minutes the server's time of day is ahead of UTC: China's, unless it names another one. */
let serverOffset = 480

/**
 * Learns the server's time from the head of an answer. The server wrote it at some moment between `asked` and now, in whole seconds,
 * so it gives only the `least` and the `most` by which its clock may be ahead. The best known value is kept. It is replaced when an
 * answer shows more, or when it can't be true any longer because one of the clocks has been set.
 */
export function noteServerTime(header: Headers, asked: number) {
  serverOffset = Number(header.get('x-utc-offset') ?? serverOffset)
  const second = Date.parse(header.get('date') ?? '')
  if (Number.isNaN(second))
    return
  const least = second - Date.now()
  const most = second + 1000 - asked
  if (serverLead === undefined || least > serverLead || most < serverLead)
    serverLead = least
}

/** May be a moment behind the server's clock, but never ahead of it. So what has ended by this one has ended there. */
export const serverNow = () => Date.now() + (serverLead ?? 0)

/** A time as the server writes it. */
export type Moment = string | number | undefined

/** In ms, wherever the phone is: the server writes the time of day that it has itself. */
function timeOf(moment: string | number): number {
  const time = getTime('timeStamp-13', moment)
  return typeof moment === 'number' ? time : time - (new Date(time).getTimezoneOffset() + serverOffset) * 60_000
}

/** The milliseconds until then; 0 when it has passed or there is none. */
export const timeTo = (moment: Moment) => moment ? Math.max(0, timeOf(moment) - serverNow()) : 0

export const hasEnded = (end: Moment) => Boolean(end) && !timeTo(end)

/** Whether this moment of the server's clock was less than an hour ago. */
export const isWithinHour = (moment: number) => serverNow() - moment < 3_600_000

/** (ms) No request takes longer to arrive. */
const longestWay = 120_000

/**
 * Whether a record of the server may be what was sent at `sentAt`. `noted` is the time in the record. One that is earlier or much
 * later comes from somebody else, or from another phone. The server writes whole seconds, or only minutes.
 */
export function isFromThen(noted: string, sentAt: number): boolean {
  const unit = /:\d+:/.test(noted) ? 1000 : 60_000
  const way = timeOf(noted) - Math.floor(sentAt / unit) * unit
  return way >= 0 && way < longestWay
}
