/** Two taps within this time are a double tap, in ms. */
const doubleTap = 350
/** How far from the first it may come down, in pixels. */
const near = 30
/** For so long after something has appeared a second tap is ignored, in ms. */
const isNew = 500
/** Sooner after something was accepted nobody has seen it: a tap on the same button is doubt whether the first was felt, in ms. */
const unseen = 600

let last: MouseEvent | undefined
let guardedUntil = 0
let lastButton: HTMLElement | null = null
/** The button whose tap has sent something that was accepted. */
let done: { button: HTMLElement, text: string, until: number } | null = null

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

const buttonOf = ({ target }: Event) => target instanceof Element ? target.closest('button') : null

/** The button still says the same: else it does something else by now. */
const isAgain = (event: MouseEvent): boolean =>
  done !== null && event.detail > 0 && event.timeStamp < done.until && buttonOf(event) === done.button && done.button.textContent === done.text

/** Gets every click first, and stops it if it is a second tap to be ignored. The event's own time counts: a busy phone handles it later. */
export function stopSecondTap(event: MouseEvent) {
  if (isAgain(event) || (event.timeStamp < guardedUntil && isSecond(event))) {
    event.stopPropagation()
    event.preventDefault()
  }
  // `detail` is 0 for a click that no finger has made: by a key, or by the mask, which passes a tap on to the back arrow
  // beneath it.
  if (event.detail) {
    last = event
    lastButton = buttonOf(event) ?? lastButton // taps on the mask don't count
  }
}

/** Call it when something appears or closes: the second tap of a double tap would hit what lies there now, so it is ignored. */
export function ignoreSecondTap() {
  guardedUntil = performance.now() + isNew
}

/** Call it when what the last button has sent was accepted: the same tap again would send it once more. */
export function ignoreSameTap() {
  done = lastButton && { button: lastButton, text: lastButton.textContent, until: performance.now() + unseen }
}
