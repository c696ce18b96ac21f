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
  return isTap && last !== undefined
    && event.timeStamp - last.timeStamp < doubleTap
    && Math.hypot(event.clientX - last.clientX, event.clientY - last.clientY) < near
}

/** Hears of every click before anything else does. */
export function mindSecondTap(event: MouseEvent) {
  // What a label passes on to its field belongs to the same tap.
  if (event.timeStamp === last?.timeStamp)
    return
  if (performance.now() < guardedUntil && isSecond(event)) {
    event.stopPropagation()
    event.preventDefault()
  }
  last = event
}

/** The second of two quick taps is not meant for what has just come under the finger. */
export function dropSecondTap() {
  guardedUntil = performance.now() + isNew
}
