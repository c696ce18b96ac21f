import type { LoggedPage } from './activity-log'
import { nextTick } from 'vue'
import { createPageId, reportDwellTimeLog, reportLog } from './activity-log'
import { usePage } from '../navigation'
import { store } from '../store'

/** Reports the page's later visits and the end of each. The page itself reports the first one, once it is drawn. */
export function usePageLog() {
  const page = usePage()
  let shownBefore = false
  let pageId = ''
  let logged: LoggedPage = { page: '' }

  page.onShow(() => {
    if (shownBefore) {
      pageId = createPageId(logged.page)
      store.setStartTime()
      reportLog(logged)
    }
    shownBefore = true
  })

  function leave() {
    reportDwellTimeLog(pageId)
    pageId = ''
  }
  page.onHide(leave)
  page.onUnload(leave)

  return {
    createdPageId: (code: string) => pageId = createPageId(code),
    onPageShow: (payload: LoggedPage) => { logged = payload },
  }
}

/** Reports every visit of the page. The page calls `drawn` after its first loads. */
export function useVisitLog(logged: LoggedPage) {
  store.setStartTime()
  const log = usePageLog()
  log.createdPageId(logged.page)
  log.onPageShow(logged)
  return { drawn: () => nextTick(() => reportLog(logged)) }
}

/** The same for a page that reports only when it was opened with the query `entry` "Y". */
export const useEntryLog = (logged: LoggedPage) =>
  usePage().query.entry === 'Y' ? useVisitLog(logged) : { drawn: () => Promise.resolve() }
