/** Within this time comes the second tap of a double tap. */
const doubleTap = 500

function drop(event: MouseEvent) {
  if (event.detail > 1) {
    event.stopPropagation()
    event.preventDefault()
  }
}

/** The second of two quick taps is not meant for what has just come under the finger. */
export function dropSecondTap() {
  const wait = new AbortController()
  window.addEventListener('click', drop, { capture: true, signal: wait.signal })
  setTimeout(() => wait.abort(), doubleTap)
}
