import type { analysisTabs } from './tabs'
import { nextTick } from 'vue'
import { createPageId, reportDwellTimeLog, reportLog } from '@/core/visits/activity-log'
import { store } from '@/core/store'

/** Reports each visit of a tab once its figures have come, and its end. */
export function useTabVisits() {
  let pageId = ''
  let turn = 0

  async function begin({ page, label }: typeof analysisTabs[number], load: () => Promise<unknown>) {
    const mine = ++turn
    store.setStartTime()
    await load()
    if (mine !== turn)
      return
    pageId = createPageId(page)
    void nextTick(() => reportLog({ page, logTypeName: label }))
  }

  function end() {
    turn++
    reportDwellTimeLog(pageId)
    pageId = ''
  }

  return { begin, end }
}
