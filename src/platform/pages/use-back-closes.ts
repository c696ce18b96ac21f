import { inject, watch } from 'vue'
import { currentPage, useIsTabShown } from './in-front'
import { pageStack } from './page-stack'

/**
 * The user's way back (the back key, the browser's back, Esc) closes a popup before the page it lies over.
 * A popup that must stay does nothing when asked to close.
 */
export function useBackCloses(isOpen: () => boolean, close: () => void) {
  const host = inject(currentPage, undefined)
  const isTabShown = useIsTabShown()
  // Sync, so that popups are registered in the order in which they open, also within one moment.
  watch(() => isOpen() && isTabShown(), (open, _, onCleanup) => {
    const page = host ?? pageStack.top.value
    if (open && page)
      onCleanup(page.addPopup(close))
  }, { immediate: true, flush: 'sync' })
}
