/** (ms) Two taps within this time are a double tap. */
const doubleTap = 350
/** (ms) Sooner nobody can have seen what has changed and held his finger back. */
const unseen = 500
/** (ms) So long a page takes to slide away: who goes back several pages taps the arrow of each, at the same place. */
const pageMotion = 280
/** How far apart two taps may come down to be at the same place, in pixels. */
const near = 30

interface Tap {
  event: MouseEvent
  /** The button that it hit, or whatever lay there, and what that said. */
  control: Element | null
  words?: string
}

/** The last tap that counted. */
let last: Tap | undefined
let appearedAt = -Infinity
let acceptedAt = -Infinity

function tapOf(event: MouseEvent): Tap {
  const control = event.target instanceof Element ? event.target.closest('button, [role=button]') ?? event.target : null
  return { event, control, words: control?.textContent }
}

/** Whether something else lies there now, such as the next photo after a deletion, or another tab of a strip. */
const hasMoved = ({ event, control }: Tap) => !control?.contains(document.elementFromPoint(event.clientX, event.clientY))

const goesBack = ({ control }: Tap) => control?.getAttribute('aria-label') === '返回'

/**
 * Whether the user has tapped twice, or once more in doubt, before he could see what his tap has done. That would hit what lies
 * there now, or send the same again.
 */
function isBlind(tap: Tap): boolean {
  const { event, control, words } = tap
  // A mouse counts its clicks. Not every phone counts taps: time and place must tell.
  const isDouble = event.detail > 1
  const isMouse = 'pointerType' in event && event.pointerType === 'mouse'
  if (!last || (isMouse && !isDouble))
    return false
  const before = last.event.timeStamp
  const since = event.timeStamp - before
  const isFirstAfter = (moment: number) => before < moment && event.timeStamp < moment + unseen
  if (goesBack(tap) && goesBack(last))
    return since < pageMotion
  // What a label passes on to its field belongs to the same tap.
  const isAgain = since > 0 && Math.hypot(event.clientX - last.event.clientX, event.clientY - last.event.clientY) < near
  const isOther = control !== last.control || words !== last.words
  return (isAgain && (isFirstAfter(acceptedAt) || (isOther && since < unseen && hasMoved(last))))
    || (isFirstAfter(appearedAt) && (isDouble || (isAgain && (since < doubleTap || isOther))))
}

/** Gets every click first, and stops a blind one. The event's own time counts: a busy phone handles it later. */
export function stopBlindTap(event: MouseEvent) {
  // No finger has made this click but a key, or the mask, which passes a tap on to the back arrow beneath it.
  if (!event.detail)
    return
  const tap = tapOf(event)
  if (isBlind(tap)) {
    event.stopPropagation()
    event.preventDefault()
  }
  else {
    last = tap
  }
}

/** Call it when something appears, closes or moves under the finger. */
export function noteAppearance() { appearedAt = performance.now() }

/** Call it when the server has accepted what the user has sent: another tap at the same place would send it again. */
export function noteAccepted() { acceptedAt = performance.now() }
