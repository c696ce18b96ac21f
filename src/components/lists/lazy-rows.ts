import type { InjectionKey } from 'vue'
import { inject, nextTick, onBeforeUnmount, provide } from 'vue'

interface Row {
  draw: () => void
  /** The row has come within a screen of what the user sees, or has left that stretch. */
  nearChanged: (isNear: boolean) => void
}
interface LazyList {
  /** Whether a new row is among the first, which are visible at once. To be called once for each row. */
  isAmongFirst: () => boolean
  add: (element: Element, row: Row) => void
  remove: (element: Element) => void
}

const key: InjectionKey<LazyList> = Symbol('lazy rows')

/** So many rows nearly fill the screen; on tablets they stand side by side. */
const firstRows = () => window.innerWidth < 700 ? 4 : 12
/** So many milliseconds of a frame go to drawing at most, or to a single row: scrolling goes before. */
const timeWhileScrolling = 4
/** While nothing moves it may be more: what rows have in common is done once for several. */
const timeWhileIdle = 12

function scrollerOf(element: Element): Element | null {
  // The page's own is held still while a popup lies over it, and may be asked for just then.
  const isScroller = /auto|scroll/.test(getComputedStyle(element).overflowY) || element.matches('.page-scroller')
  return isScroller || !element.parentElement ? element : scrollerOf(element.parentElement)
}

/** Neither behind another page or tab nor hidden. `checkVisibility` says the same, but not on iPhones before iOS 17.4. */
const isShown = (element: Element | null) => element && !element.closest('.covered') && element.getClientRects().length > 0

/**
 * Lets the `LazyRow`s within an element be drawn a few at a time: first those near the visible part of what scrolls it,
 * the others while the user reads.
 */
export function provideLazyRows(list: () => Element | null) {
  let rowsSoFar = 0
  const rows = new Map<Element, Row>()
  const undrawn = new Set<Element>()
  const undrawnNear = new Set<Element>()
  let isDrawingNear = false
  let isDrawingAhead = false
  let observer: IntersectionObserver | undefined

  /** One after another, until the time is up. */
  async function draw(elements: Iterable<Element>, milliseconds: number) {
    const end = performance.now() + milliseconds
    for (const element of elements) {
      undrawn.delete(element)
      undrawnNear.delete(element)
      rows.get(element)?.draw()
      await nextTick()
      if (performance.now() > end)
        break
    }
  }

  const distance = (element: Element) => Math.abs(element.getBoundingClientRect().top)

  /** From the top of the screen on. */
  function drawNear() {
    if (isDrawingNear || !undrawnNear.size)
      return
    isDrawingNear = true
    // Not at once: the next scroll event would have to lay out the page for it, and the frame once more.
    requestAnimationFrame(async () => {
      await draw([...undrawnNear].sort((one, other) => distance(one) - distance(other)), timeWhileScrolling)
      isDrawingNear = false
      drawNear()
    })
  }

  /**
   * Draws further rows while the browser is idle; not for a hidden list. Browsers that can't tell when they are idle draw
   * rows only when they come near.
   */
  function drawAhead() {
    if (isDrawingAhead || !undrawn.size || !('requestIdleCallback' in window) || !isShown(list()))
      return
    isDrawingAhead = true
    requestIdleCallback(async () => {
      await draw(undrawn, timeWhileIdle)
      isDrawingAhead = false
      drawAhead()
    })
  }

  function intersectionChanged(entries: IntersectionObserverEntry[]) {
    for (const { target, isIntersecting } of entries) {
      // Rows of a page that is covered for a while stay where they are.
      if (!isIntersecting && !isShown(target))
        continue
      rows.get(target)?.nearChanged(isIntersecting)
      if (isIntersecting && undrawn.has(target))
        undrawnNear.add(target)
      else
        undrawnNear.delete(target)
    }
    drawNear()
    drawAhead()
  }

  provide(key, {
    isAmongFirst: () => ++rowsSoFar <= firstRows(),
    add(element, row) {
      observer ??= new IntersectionObserver(intersectionChanged, { root: scrollerOf(list()!), rootMargin: '100% 0px' })
      rows.set(element, row)
      undrawn.add(element)
      observer.observe(element)
      drawAhead()
    },
    remove(element) {
      rows.delete(element)
      undrawn.delete(element)
      undrawnNear.delete(element)
      observer?.unobserve(element)
      // What comes into an empty list stands at its start again.
      if (!rows.size)
        rowsSoFar = 0
    },
  })
  onBeforeUnmount(() => observer?.disconnect())
}

export const useLazyRows = () => inject(key)!
