/** The server's clock is ahead of the phone's by at least so much, in ms. Nothing until an answer has told its time. */
let ahead: number | undefined

/**
 * Learns the server's time from the head of an answer: a whole second, at some moment since it was `asked`. A late answer
 * tells less than a quick one and changes nothing, unless even the most that it allows is below what is known: then a clock has been set.
 */
export function noteServerTime(header: Headers, asked: number) {
  const second = Date.parse(header.get('date') ?? '')
  if (Number.isNaN(second))
    return
  const least = second - Date.now()
  const most = second + 1000 - asked
  if (ahead === undefined || least > ahead || most < ahead)
    ahead = least
}

/** Rather a moment late than early: what has ended by this clock has ended on the server. */
export const serverNow = () => Date.now() + (ahead ?? 0)
