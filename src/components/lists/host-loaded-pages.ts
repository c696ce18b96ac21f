import { ref } from 'vue'
import { usePagedList } from '@/core/lists/paged-list'

/**
 * A paged list for a host that loads by itself: `loadPage` is called for each page, and the host answers for it with one of
 * the operations.
 */
export function useHostLoadedPages(loadPage: () => void) {
  /** The page to load. */
  const page = ref(0)
  /** Tells a new start from the first page that is still awaited, whose answer would be the old one. */
  const start = { count: 0 }
  let resolvePage: (rows: null[], total: number) => void = () => {}
  let rejectPage = () => {}

  const list = usePagedList<null>(({ pageNum }) => new Promise((resolve, reject) => {
    resolvePage = (records, total) => resolve({ code: 0, msg: '', data: { records, total, pages: 0, pageNum } })
    rejectPage = () => reject(new Error(`page ${pageNum} has not come`))
    page.value = pageNum
    loadPage()
  }), start, { pageSize: 1 })

  const success = () => resolvePage([null], 0)

  return {
    page,
    list,
    restart: () => {
      start.count++
      return list.refresh()
    },
    answers: {
      /** The page has come, and more may follow. */
      success,
      hideUpLoading: success,
      /** The page has come and was the last. */
      finish: () => resolvePage([null], page.value),
      /** There is nothing at all. */
      empty: () => resolvePage([], 0),
      /** The page has not come; the next try loads the same one. */
      error: () => rejectPage(),
    },
  }
}
