/**
 * Lets the mouse do what a finger does: wheels, swipes and the pull-down hear touches only.
 * A canvas (charts, maps) and text fields know the mouse themselves.
 */
export function mouseActsAsFinger() {
  let held: Element | undefined
  let dragged = false

  function touch(type: string, { clientX, clientY, pageX, pageY, screenX, screenY }: PointerEvent): boolean {
    const finger = { identifier: 0, target: held, clientX, clientY, pageX, pageY, screenX, screenY }
    const touches = type === 'touchend' ? [] : [finger]
    const event = Object.assign(new Event(type, { bubbles: true, cancelable: true }), {
      touches,
      targetTouches: touches,
      changedTouches: [finger],
    })
    return held!.dispatchEvent(event)
  }

  document.addEventListener('pointerdown', (event) => {
    if (event.pointerType !== 'mouse'
      || event.button !== 0
      || !(event.target instanceof Element)
      || event.target.closest('canvas, input, textarea'))
      return
    held = event.target
    touch('touchstart', event)
  })
  document.addEventListener('pointermove', (event) => {
    if (!held || touch('touchmove', event))
      return
    dragged = true
    getSelection()?.removeAllRanges()
  })
  for (const end of ['pointerup', 'pointercancel'] as const) {
    document.addEventListener(end, (event) => {
      if (held)
        touch('touchend', event)
      held = undefined
      // The click comes before this does.
      setTimeout(() => { dragged = false })
    })
  }
  document.addEventListener('dragstart', event => event.preventDefault())
  // A finger that has dragged something does not tap it.
  document.addEventListener('click', (event) => {
    if (dragged)
      event.stopPropagation()
  }, true)
}
