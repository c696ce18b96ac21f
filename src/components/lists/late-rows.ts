import type { InjectionKey } from 'vue'
import { inject, nextTick, onBeforeUnmount, provide } from 'vue'

/** Hears that its row has come near or is far away; then how high it was. */
type Hear = (isNear: boolean, height: number) => void
interface Area { add: (row: Element, hear: Hear) => void, remove: (row: Element) => void }

const key: InjectionKey<Area> = Symbol('late rows')

/** So many milliseconds of a frame go to rows at most, or to a single one: scrolling goes before. */
const share = 4

function scrollerOf(element: Element): Element | null {
  const isScroller = /auto|scroll/.test(getComputedStyle(element).overflowY)
  return isScroller || !element.parentElement ? element : scrollerOf(element.parentElement)
}

/** Lets the `LateRow`s within an element be drawn only while they are near the visible part of what scrolls it. */
export function provideLateRows(list: () => Element | null) {
  const rows = new Map<Element, Hear>()
  const due = new Map<Element, IntersectionObserverEntry>()
  let observer: IntersectionObserver | undefined
  let isBusy = false

  /** What can be seen comes first, from above; what is far away goes when there is time. */
  function urgency({ target, isIntersecting, rootBounds }: IntersectionObserverEntry) {
    if (!isIntersecting || !rootBounds)
      return Number.MAX_VALUE
    const { top, bottom } = target.getBoundingClientRect()
    // The bounds reach a screen beyond the visible part on both sides.
    const screen = rootBounds.height / 3
    const start = rootBounds.top + screen
    return bottom > start ? top - start : screen + start - bottom
  }

  async function work() {
    isBusy = true
    const order = [...due.values()].map(entry => ({ entry, urgency: urgency(entry) })).sort((one, other) => one.urgency - other.urgency)
    const end = performance.now() + share
    for (const { entry: { target, isIntersecting, boundingClientRect } } of order) {
      due.delete(target)
      rows.get(target)?.(isIntersecting, boundingClientRect.height)
      await nextTick()
      if (performance.now() > end)
        break
    }
    isBusy = due.size > 0
    if (isBusy)
      requestAnimationFrame(work)
  }

  function look(entries: IntersectionObserverEntry[]) {
    for (const entry of entries) {
      // Rows of a page that is covered for a while stay.
      if (entry.isIntersecting || entry.target.checkVisibility())
        due.set(entry.target, entry)
    }
    if (!isBusy)
      void work()
  }

  provide(key, {
    add(row, hear) {
      observer ??= new IntersectionObserver(look, { root: scrollerOf(list()!), rootMargin: '100% 0px' })
      rows.set(row, hear)
      observer.observe(row)
    },
    remove(row) {
      rows.delete(row)
      due.delete(row)
      observer?.unobserve(row)
    },
  })
  onBeforeUnmount(() => observer?.disconnect())
}

export const useLateRows = () => inject(key)!
