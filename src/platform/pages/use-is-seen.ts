import type { InjectionKey } from 'vue'
import { inject } from 'vue'
import { pageStack } from './page-stack'
import { currentPage } from './use-page'

/** Each tab of a shell says whether it is the one that is shown. */
export const shownTab: InjectionKey<() => boolean> = Symbol('tab')

/** What has opened in a hidden tab waits there: it takes neither the taps nor the way back of the tab that is shown. */
export const useIsTabShown = () => inject(shownTab, () => true)

/** Whether neither another page nor another tab lies over what hosts the component. */
export function useIsSeen(): () => boolean {
  const page = inject(currentPage, undefined)
  const isTabShown = useIsTabShown()
  return () => (!page || page === pageStack.top.value) && isTabShown()
}
