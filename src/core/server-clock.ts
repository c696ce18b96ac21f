/** How far the server's clock is ahead of the phone's, in ms. */
let ahead = 0

/** Learns the server's time from the head of an answer. */
export function noteServerTime(header: Headers) {
  const sent = Date.parse(header.get('date') ?? '')
  // Whole seconds, some time ago: only more than that is a wrong clock.
  const difference = sent - Date.now()
  if (Math.abs(difference - ahead) > 3000)
    ahead = difference
}

export const serverNow = () => Date.now() + ahead
