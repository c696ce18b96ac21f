import type { TabPage } from '@/components/tabs/tab-page'
import type { TabBarItem } from '@/records/tab'
import type { Component } from 'vue'
import { markRaw, nextTick, ref, shallowReactive } from 'vue'
import { loadPage } from '@/screens/load'

/** The tabs of a shell. Each is made when it is first chosen and lives as long as the shell. */
export function useTabPanes(tabs: TabBarItem[]) {
  const current = ref(0)
  const components = shallowReactive<(Component | undefined)[]>(tabs.map(() => undefined))
  const pages: (TabPage | undefined)[] = []
  const shown = () => pages[current.value]
  const hide = () => shown()?.pageHide?.()

  async function select(place: number) {
    const tab = tabs[place]
    if (!tab)
      return
    hide()
    current.value = place
    components[place] ??= markRaw(await loadPage(tab.pagePath.slice(1)))
    await nextTick()
    if (current.value === place) {
      shown()?.pageShow?.()
      shown()?.pageLoad?.()
    }
  }

  return {
    current,
    components,
    shown,
    select,
    hide,
    showAgain: () => shown()?.pageShow?.(),
    keep: (place: number) => (page: unknown) => { pages[place] = page as TabPage | undefined },
  }
}
