import type { TabPage } from '@/components/tabs/tab-page'
import type { TabBarItem } from '@/records/sales/tab'
import { nextTick, ref, watch } from 'vue'
import { usePage } from '@/core/navigation'
import { lateComponent } from '@/platform/pages'
import { loadPage } from './load'

/** The tabs of a shell. Each is made when it is first chosen and lives as long as the shell. */
export function useTabPanes(tabs: TabBarItem[], { loadsAgain = false }: {
  /** The tab in front also loads its data whenever the shell comes back to the front. */
  loadsAgain?: boolean
} = {}) {
  const page = usePage()
  const current = ref(0)
  const files = tabs.map(tab => lateComponent(() => loadPage(tab.pagePath.slice(1))))
  const pages: (TabPage | undefined)[] = []
  const shown = () => pages[current.value]
  const hide = () => shown()?.pageHide?.()

  function select(place: number) {
    const file = files[place]
    if (!file)
      return
    hide()
    current.value = place
    if (!file.component)
      void file.load()
  }

  function show(loads: boolean) {
    shown()?.pageShow?.()
    if (loads)
      shown()?.pageLoad?.()
  }

  watch(() => files[current.value]?.component && current.value, place => place !== undefined && show(true), { flush: 'post' })

  let shownBefore = false
  page.onShow(() => {
    if (shownBefore)
      void nextTick(() => show(loadsAgain))
    shownBefore = true
  })
  page.onHide(hide)

  return {
    current,
    files,
    shown,
    select,
    keep: (place: number) => (page: unknown) => { pages[place] = page as TabPage | undefined },
  }
}

export type TabPanes = ReturnType<typeof useTabPanes>
