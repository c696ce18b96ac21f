import { watch } from 'vue'
import { useIsTabShown } from './in-front'
import { noteAppearance } from './blind-tap'

interface Layer {
  frame: HTMLElement
  /**
   * The element that had the focus before, followed by those that had it earlier: the focus returns to the first that is
   * still there.
   */
  origins: Element[]
}

const dialogs = '[role="dialog"], [role="alertdialog"]'

/** What lies over a page, the topmost last. */
let layers: Layer[] = []
let inertElements: Element[] = []

/** In each window everything but the topmost layer gets `inert`: it takes neither focus nor taps. */
function makeRestInert() {
  inertElements.forEach(element => element.removeAttribute('inert'))
  inertElements = []
  const topmost = new Map(layers.map(({ frame }) => [frame.closest('.page-window') ?? document.body, frame]))
  for (const [window, frame] of topmost) {
    for (let inner: Element = frame; inner !== window && inner.parentElement; inner = inner.parentElement)
      inertElements.push(...[...inner.parentElement.children].filter(other => other !== inner && !other.hasAttribute('inert')))
  }
  inertElements.forEach(element => element.setAttribute('inert', ''))
}

const hasFocus = (element: Element) => element.contains(document.activeElement)

/** Moves the keyboard's focus into the dialog in `frame` and keeps it there. Gives the function that moves it back to where it was. */
export function trapFocus(frame: HTMLElement): () => void {
  const origin = document.activeElement
  const origins = origin ? [origin, ...layers.find(layer => layer.frame.contains(origin))?.origins ?? []] : []
  const layer = { frame, origins }
  layers.push(layer)
  makeRestInert()

  // The focus goes to the dialog, not to one of its buttons: a key that is pressed twice must not answer it.
  const panel = frame.matches(dialogs) ? frame : frame.querySelector<HTMLElement>(dialogs)
  if (panel && !hasFocus(frame)) {
    panel.tabIndex = -1
    panel.focus({ preventScroll: true })
  }

  return () => {
    const isLeftTo = !hasFocus(frame) && document.activeElement !== document.body
    layers = layers.filter(other => other !== layer)
    makeRestInert()
    if (!isLeftTo)
      origins.some(element => element instanceof HTMLElement && (element.focus({ preventScroll: true }), hasFocus(element)))
  }
}

/**
 * What lies over the page has the keyboard to itself while it is open, and the page beneath takes neither keys nor taps.
 * A double tap on what opens or closes it counts once.
 */
export function useFocusTrap(frame: () => HTMLElement | null, isOpen: () => boolean = () => true) {
  const isTabShown = useIsTabShown()
  watch(() => isOpen() && isTabShown() ? frame() : null, (held, _, onCleanup) => {
    if (!held)
      return
    const release = trapFocus(held)
    noteAppearance()
    onCleanup(() => {
      release()
      noteAppearance()
    })
  }, { flush: 'post', immediate: true })
}
