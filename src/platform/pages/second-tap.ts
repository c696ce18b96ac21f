/** Two taps within this time are a double tap, in ms. */
const doubleTap = 350
/** How far from the first it may come down, in pixels. */
const near = 30
/** For so long after something has appeared a second tap is ignored, in ms. */
const isNew = 500

let last: MouseEvent | undefined
let guardedUntil = 0

/** A mouse counts its clicks. Not every phone counts taps: time and place must tell. */
function isSecond(event: MouseEvent): boolean {
  if (event.detail > 1)
    return true
  const isTap = event.detail === 1 && !('pointerType' in event && event.pointerType === 'mouse')
  if (!isTap || !last)
    return false
  const since = event.timeStamp - last.timeStamp
  // What a label passes on to its field belongs to the same tap.
  return since > 0 && since < doubleTap && Math.hypot(event.clientX - last.clientX, event.clientY - last.clientY) < near
}

/** Gets every click first, and stops it if it is a second tap to be ignored. The event's own time counts: a busy phone handles it later. */
export function stopSecondTap(event: MouseEvent) {
  if (event.timeStamp < guardedUntil && isSecond(event)) {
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
  guardedUntil = performance.now() + isNew
}
