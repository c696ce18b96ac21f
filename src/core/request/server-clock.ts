import { getTime } from '../util/dates'

/** By how many ms, at least, the server's clock is ahead of the phone's. Undefined until an answer has told its time. */
let serverLead: number | undefined

/** By how many minutes the server's time of day is ahead of UTC: China's, unless it names another one. */
let serverOffset = 480

/**
 * Learns the server's time from the head of an answer: a whole second, at some moment since it was `asked`. A late answer
 * tells less than a quick one and changes nothing, unless even the most that it allows is below what is known: then a clock has been set.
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

/** Rather a moment late than early: what has ended by this clock has ended on the server. */
export const serverNow = () => Date.now() + (serverLead ?? 0)

/** As the server writes it. */
export type Moment = string | number | undefined

/** In ms, wherever the phone is: the server writes the time of day that it has itself. */
function timeOf(moment: string | number): number {
  const time = getTime('timeStamp-13', moment)
  return typeof moment === 'number' ? time : time - (new Date(time).getTimezoneOffset() + serverOffset) * 60_000
}

/** The milliseconds until then; 0 when it has passed or there is none. */
export const timeTo = (moment: Moment) => moment ? Math.max(0, timeOf(moment) - serverNow()) : 0

export const hasEnded = (end: Moment) => Boolean(end) && !timeTo(end)

/** By the server's clock. A count that has changed since then may tell of it; later on it has other reasons. */
export const isWithinHour = (moment: number) => serverNow() - moment < 3_600_000

/** (ms) No request takes longer to arrive. */
const longestWay = 120_000

/**
 * Whether what the server has noted then may be what was sent at this moment of its clock: what it notes much later comes from
 * somebody else, or from another phone. It writes whole seconds, or minutes only.
 */
export function isFromThen(noted: string, sentAt: number): boolean {
  const unit = /:\d+:/.test(noted) ? 1000 : 60_000
  const way = timeOf(noted) - Math.floor(sentAt / unit) * unit
  return way >= 0 && way < longestWay
}
