/*
 * Switches between the tabs of a shell and tells each page when it is shown or hidden. A choice
 * hides the old page, moves current and starts loading the new file if need be; the watcher greets
 * the page once it is mounted and handed over through keep.
 */
import type { TabPage } from '@/components/tabs/tab-page'
import type { TabBarItem } from '@/records/tab'
import { ref, watch } from 'vue'
import { lateComponent } from '@/platform/pages'
import { loadPage } from '@/screens/load'

/** The tabs of a shell. Each is made when it is first chosen and lives as long as the shell. */
export function useTabPanes(tabs: TabBarItem[]) {
  const current = ref(0)
  const files = tabs.map(tab => lateComponent(() => loadPage(tab.pagePath.slice(1))))
  const pages: (TabPage | undefined)[] = []
  const shown = () => pages[current.value]
  const hide = () => shown()?.pageHide?.()

  function select(place: number) {
    const file = files[place]
    if (!file)
      return
    // Must come before current changes, since hide looks up the page through it.
    hide()
    current.value = place
    if (!file.component)
      void file.load()
  }

  // Gives undefined while the file is loading, so a late page is greeted on arrival. Place 0 is a
  // valid result, hence the comparison with undefined. The flush after rendering lets keep store
  // the page first.
  watch(() => files[current.value]?.component && current.value, (place) => {
    if (place === undefined)
      return
    shown()?.pageShow?.()
    shown()?.pageLoad?.()
  }, { flush: 'post' })

  return {
    current,
    files,
    shown,
    select,
    hide,
    showAgain: () => shown()?.pageShow?.(),
    keep: (place: number) => (page: unknown) => { pages[place] = page as TabPage | undefined },
  }
}
