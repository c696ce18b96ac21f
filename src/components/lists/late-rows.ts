import type { InjectionKey } from 'vue'
import { inject, onBeforeUnmount, provide } from 'vue'

type Wait = (row: Element, show: () => void) => void

const key: InjectionKey<Wait> = Symbol('late rows')

/** Lets the `LateRow`s within a scroll area wait until they come near its visible part. */
export function provideLateRows(area: () => HTMLElement | null) {
  const waiting = new Map<Element, () => void>()
  let observer: IntersectionObserver | undefined

  function look(entries: IntersectionObserverEntry[]) {
    for (const { target, isIntersecting } of entries) {
      if (!isIntersecting)
        continue
      waiting.get(target)?.()
      waiting.delete(target)
      observer!.unobserve(target)
    }
  }

  provide(key, (row, show) => {
    observer ??= new IntersectionObserver(look, { root: area(), rootMargin: '100% 0px' })
    waiting.set(row, show)
    observer.observe(row)
  })
  onBeforeUnmount(() => observer?.disconnect())
}

export const useLateRows = () => inject(key)!
