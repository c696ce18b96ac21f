import type { InjectionKey } from 'vue'
import { inject, nextTick, onBeforeUnmount, provide } from 'vue'

interface Row {
  draw: () => void
  /** Hears that the row has come near or is far away, and how high it is. */
  hear: (isNear: boolean, height: number) => void
}
interface Area {
  /** The first rows are seen as soon as they are there: nothing has to tell it. Called once for each new row. */
  isSeenAtOnce: () => boolean
  add: (element: Element, row: Row) => void
  remove: (element: Element) => void
  /** Tells whether all between two elements is so far away that not even its rows are needed, and how high it is. */
  watchRun: (first: Element, last: Element, hear: (isAway: boolean, height: number) => void) => () => void
  /** How high the rows of the records were when they were last drawn. */
  heights: WeakMap<object, number>
}

const key: InjectionKey<Area> = Symbol('late rows')

/** So many milliseconds of a frame go to rows at most, or to a single one: scrolling goes before. */
const share = 4
/** While nothing moves it may be more: what rows have in common is done once for several. */
const restShare = 12

function scrollerOf(element: Element): Element | null {
  // The page's own is held still while a popup lies over it, and may be asked for just then.
  const isScroller = /auto|scroll/.test(getComputedStyle(element).overflowY) || element.matches('.page-scroller')
  return isScroller || !element.parentElement ? element : scrollerOf(element.parentElement)
}

/** So many rows nearly fill a phone's screen. */
const firstRows = 4

/** So many rows can stay drawn and cost neither much memory nor much of a frame. */
const mostKept = 300

/** Lets the `LateRow`s within an element be drawn only when they come near the visible part of what scrolls it. */
export function provideLateRows(list: () => Element | null, { drawsAhead = false }: {
  /** While the user reads, further rows are drawn and stay: those of a list that is seldom long, but is scrolled again and again. */
  drawsAhead?: boolean
} = {}) {
  let rowsSoFar = 0
  const rows = new Map<Element, Row>()
  const undrawn = new Set<Element>()
  const due = new Map<Element, IntersectionObserverEntry>()
  let observer: IntersectionObserver | undefined
  let isBusy = false

  /** What can be seen comes first, from above. */
  function urgency({ target, rootBounds }: IntersectionObserverEntry) {
    if (!rootBounds)
      return Number.MAX_VALUE
    const { top, bottom } = target.getBoundingClientRect()
    // The bounds reach a screen beyond the visible part on both sides.
    const screen = rootBounds.height / 3
    const start = rootBounds.top + screen
    return bottom > start ? top - start : screen + start - bottom
  }

  /** One after another, until the time is up. */
  async function draw(some: Iterable<Element>, milliseconds: number) {
    const end = performance.now() + milliseconds
    for (const row of some) {
      undrawn.delete(row)
      due.delete(row)
      rows.get(row)?.draw()
      await nextTick()
      if (performance.now() > end)
        break
    }
  }

  const keepsRows = () => drawsAhead && rows.size <= mostKept
  let isWaiting = false

  /** Where a browser cannot tell when it has time, rows come only when they are near. */
  function drawNext() {
    if (isWaiting || !undrawn.size || !keepsRows() || !('requestIdleCallback' in window))
      return
    isWaiting = true
    requestIdleCallback(async () => {
      isWaiting = false
      await draw(undrawn, restShare)
      drawNext()
    })
  }

  async function work() {
    const order = [...due.values()].map(entry => ({ row: entry.target, urgency: urgency(entry) })).sort((one, other) => one.urgency - other.urgency)
    await draw(order.map(({ row }) => row), share)
    isBusy = due.size > 0
    if (isBusy)
      requestAnimationFrame(work)
  }

  function look(entries: IntersectionObserverEntry[]) {
    for (const entry of entries) {
      const { target, isIntersecting, boundingClientRect } = entry
      // Rows of a page that is covered for a while stay in sight.
      if (!isIntersecting && !target.checkVisibility())
        continue
      rows.get(target)?.hear(isIntersecting, boundingClientRect.height)
      if (isIntersecting && undrawn.has(target))
        due.set(target, entry)
      else
        due.delete(target)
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
    runObserver ??= new IntersectionObserver(entries => entries.forEach(entry => runs.get(entry.target)?.(entry)), { root: scrollerOf(list()!), rootMargin: '200% 0px' })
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
        requestAnimationFrame(() => runs.has(end) && hear(isAway && !keepsRows(), height))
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
    add(element, row) {
      observer ??= new IntersectionObserver(look, { root: scrollerOf(list()!), rootMargin: '100% 0px' })
      rows.set(element, row)
      undrawn.add(element)
      observer.observe(element)
      drawNext()
    },
    remove(element) {
      rows.delete(element)
      due.delete(element)
      undrawn.delete(element)
      observer?.unobserve(element)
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
