/** (ms) Two taps within this time are a double tap. */
const doubleTap = 350
/** (ms) For so long after something has appeared or closed, the second tap of a double tap may come. */
const isNew = 500
/** (ms) Sooner nobody has seen what his tap has done: another one at the same place is doubt whether it was felt. */
const unseen = 600
/** How far apart two taps may come down to be at the same place, in pixels. */
const near = 30

let last: MouseEvent | undefined
let newUntil = 0
/** The tap whose work nobody has seen yet. */
let blind: { tap?: MouseEvent, until: number } = { until: 0 }

const isNear = (event: MouseEvent, tap: MouseEvent) => Math.hypot(event.clientX - tap.clientX, event.clientY - tap.clientY) < near

/** A mouse counts its clicks. Not every phone counts taps: time and place must tell. */
function isSecond(event: MouseEvent): boolean {
  const isTap = event.detail === 1 && !('pointerType' in event && event.pointerType === 'mouse')
  if (!last || (event.detail < 2 && !isTap))
    return false
  const since = event.timeStamp - last.timeStamp
  // What a label passes on to its field belongs to the same tap.
  if (isTap && since <= 0)
    return false
  if (event.timeStamp < blind.until && blind.tap && isNear(event, blind.tap))
    return true
  return event.timeStamp < newUntil && (event.detail > 1 || (since < doubleTap && isNear(event, last)))
}

/** Gets every click first, and stops it if it is a second tap to be ignored. The event's own time counts: a busy phone handles it later. */
export function stopSecondTap(event: MouseEvent) {
  if (isSecond(event)) {
    event.stopPropagation()
    event.preventDefault()
  }
  // `detail` is 0 for a click that no finger has made: by a key, or by the mask, which passes a tap on to the back arrow
  // beneath it.
  if (event.detail)
    last = event
}

/** Call it when something appears or closes: the second tap of a double tap would hit what lies there now, so it is ignored. */
export function ignoreSecondTap() {
  newUntil = performance.now() + isNew
}

/**
 * Call it when what the user has sent was accepted: a tap in doubt would send it once more. So for a moment another tap at the same
 * place is ignored, however long he has waited. It also helps where such a tap would hit what can't be undone.
 */
export function ignoreBlindTap() {
  blind = { tap: last, until: performance.now() + unseen }
}
