/** Within this time comes the second tap of a double tap. */
const doubleTap = 350
/** How far from the first it may come down, in pixels. */
const near = 30
/** For so long something has just come under the finger. */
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

/** Hears of every click before anything else does. It counts when the user tapped, not when a busy phone comes to it. */
export function mindSecondTap(event: MouseEvent) {
  if (event.timeStamp < guardedUntil && isSecond(event)) {
    event.stopPropagation()
    event.preventDefault()
  }
  last = event
}

/** The second of two quick taps is not meant for what has just come under the finger. */
export function dropSecondTap() {
  guardedUntil = performance.now() + isNew
}
