import type { InjectionKey } from 'vue'
import { inject, nextTick, onBeforeUnmount, provide } from 'vue'

/** Hears that its row has come near or is far away; then how high it was. */
type Hear = (isNear: boolean, height: number) => void
interface Area {
  /** The first rows are seen as soon as they are there: nothing has to tell it. Called once for each new row. */
  isSeenAtOnce: () => boolean
  add: (row: Element, hear: Hear) => void
  remove: (row: Element) => void
  /** Tells whether all between two elements is so far away that not even its rows are needed, and how high it is. */
  watchRun: (first: Element, last: Element, hear: (isAway: boolean, height: number) => void) => () => void
  /** How high the rows of the records were when they were last drawn. */
  heights: WeakMap<object, number>
}

const key: InjectionKey<Area> = Symbol('late rows')

/** So many milliseconds of a frame go to rows at most, or to a single one: scrolling goes before. */
const share = 4

function scrollerOf(element: Element): Element | null {
  // The page's own is held still while a popup lies over it, and may be asked for just then.
  const isScroller = /auto|scroll/.test(getComputedStyle(element).overflowY) || element.matches('.page-scroller')
  return isScroller || !element.parentElement ? element : scrollerOf(element.parentElement)
}

/** So many rows nearly fill a phone's screen. */
const firstRows = 4

/** Lets the `LateRow`s within an element be drawn only while they are near the visible part of what scrolls it. */
export function provideLateRows(list: () => Element | null) {
  let rowsSoFar = 0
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
    if (isBusy || !due.size)
      return
    isBusy = true
    // Not at once: the next scroll event would have to lay out the page for it, and the frame once more.
    requestAnimationFrame(work)
  }

  const runs = new Map<Element, (entry: IntersectionObserverEntry) => void>()
  let runObserver: IntersectionObserver | undefined

  function watchRun(first: Element, last: Element, hear: (isAway: boolean, height: number) => void) {
    runObserver ??= new IntersectionObserver(entries => entries.forEach(entry => runs.get(entry.target)?.(entry)), { root: scrollerOf(list()!), rootMargin: '400% 0px' })
    const ends = new Map<Element, 'near' | 'above' | 'below'>()
    for (const end of [first, last]) {
      runs.set(end, ({ isIntersecting, boundingClientRect, rootBounds }) => {
        if (!isIntersecting && !end.checkVisibility())
          return
        ends.set(end, isIntersecting || !rootBounds ? 'near' : boundingClientRect.top < rootBounds.top ? 'above' : 'below')
        const [one, other = one] = ends.values()
        if (!ends.has(first) || !ends.has(last))
          return
        const isAway = one === other && one !== 'near'
        // Measured now, while the page is laid out. In the next frame it would have to be done for it.
        const height = isAway ? last.getBoundingClientRect().bottom - first.getBoundingClientRect().top : 0
        requestAnimationFrame(() => runs.has(end) && hear(isAway, height))
      })
      runObserver.observe(end)
    }
    return () => [first, last].forEach((end) => {
      runs.delete(end)
      runObserver?.unobserve(end)
    })
  }

  provide(key, {
    isSeenAtOnce: () => ++rowsSoFar <= firstRows,
    watchRun,
    heights: new WeakMap(),
    add(row, hear) {
      observer ??= new IntersectionObserver(look, { root: scrollerOf(list()!), rootMargin: '100% 0px' })
      rows.set(row, hear)
      observer.observe(row)
    },
    remove(row) {
      rows.delete(row)
      due.delete(row)
      observer?.unobserve(row)
      // What comes into an empty list stands at its start again.
      if (!rows.size)
        rowsSoFar = 0
    },
  })
  onBeforeUnmount(() => {
    observer?.disconnect()
    runObserver?.disconnect()
  })
}

export const useLateRows = () => inject(key)!
