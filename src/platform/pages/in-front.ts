import type { InjectionKey } from 'vue'
import type { Page } from './page'
import { until } from '@vueuse/core'
import { inject } from 'vue'
import { pageStack } from './page-stack'

/** Hosts the component. */
export const currentPage: InjectionKey<Page> = Symbol('page')

/** Each tab of a shell says whether it is the one that is shown. */
export const shownTab: InjectionKey<() => boolean> = Symbol('tab')

/** What has opened in a hidden tab waits there: it takes neither the taps nor the way back of the tab that is shown. */
export const useIsTabShown = () => inject(shownTab, () => true)

/** Whether neither another page nor another tab lies over what hosts the component. */
export function useIsInFront(): () => boolean {
  const page = inject(currentPage, undefined)
  const isTabShown = useIsTabShown()
  return () => (!page || page === pageStack.top.value) && isTabShown()
}

/**
 * While another page or tab lies over this one, the user is busy there: what this one asks and leads to waits until he is
 * back. A closed page asks nothing and leads to no other.
 */
export function useOnceInFront() {
  const page = inject(currentPage, undefined)
  const isInFront = useIsInFront()
  const isClosed = () => Boolean(page?.isClosed())

  return async <Result>(go: () => Promise<Result>): Promise<Result | undefined> => {
    if (!isInFront())
      await until(() => isInFront() || isClosed()).toBe(true, { flush: 'pre' })
    return isClosed() ? undefined : go()
  }
}
