import type { LoadState } from './record'
import type { PageQuery, PageResult, ResponseBody } from '@/records/app/page'
import { reactive, shallowReactive, shallowRef, toRaw, watch } from 'vue'
import { indexesInView } from './in-view'
import { latestWins } from './latest-wins'

type PageRequest<Row, Condition> = (query: PageQuery<Condition>) => Promise<ResponseBody<PageResult<Row>>>

/**
 * A list that the server hands out page by page. `refresh` starts it anew with the condition as it is then, `more` adds
 * the next page, `refreshInPlace` leaves the user where he reads: what he sees is asked for again, the rest when he comes
 * to it. A change of the condition, or of the served customer whose rows they are, refreshes by itself.
 */
export function usePagedList<Row, Condition extends object = object>(
  request: PageRequest<Row, Condition>,
  condition: Condition | (() => Condition) = {} as Condition,
  { pageSize = 10 } = {},
) {
  const ask = latestWins(request, startOver)
  const readCondition = () => typeof condition === 'function' ? condition() : condition
  /** What page 1 was asked for with. It holds for all pages after it. */
  let askedCondition: Condition
  let lastPage = 0
  let latestLoad = 0
  /** Pages that came before the last `refreshInPlace`. */
  const outdatedPages = shallowReactive(new Set<number>())

  const list = reactive({
    rows: shallowRef<Row[]>([]),
    total: 0,
    loading: false,
    /** The last request was for a page after the first one. */
    goesOn: false,
    /** The last page that was asked for did not come; `more` asks for it again. */
    failed: false,
    /** Every row is here. */
    ended: false,
    refresh,
    refreshInPlace,
    more,
    upToDate,
  })

  const copyOfCondition = (): Condition => JSON.parse(JSON.stringify(toRaw(readCondition())))

  function refresh(): Promise<void> {
    askedCondition = copyOfCondition()
    lastPage = 0
    list.ended = false
    outdatedPages.clear()
    return loadPages(1)
  }

  const pageOf = (index: number) => Math.floor(index / pageSize) + 1
  const outdatedInView = () => outdatedPages.size
    ? indexesInView(list.rows).map(pageOf).filter(page => outdatedPages.has(page))
    : []

  /** The rows that are worth a question: not those that come anew anyway once the user gets to them, unless that has failed. */
  function upToDate(): Row[] {
    return list.failed ? list.rows : list.rows.filter((_, index) => !outdatedPages.has(pageOf(index)))
  }

  async function loadOutdatedInView(): Promise<void> {
    const pages = outdatedInView()
    if (pages.length)
      await loadPages(Math.min(...pages), Math.max(...pages))
  }

  /** Without rows in view, and when the condition is another by now, the list starts anew. */
  function refreshInPlace(): Promise<void> {
    if (JSON.stringify(copyOfCondition()) !== JSON.stringify(askedCondition))
      return refresh()
    for (let page = 1; page <= lastPage; page++)
      outdatedPages.add(page)
    return outdatedInView().length ? loadOutdatedInView() : refresh()
  }
  watch(() => !list.loading && !list.failed && outdatedInView().length > 0, needed => needed && void loadOutdatedInView())

  async function more(): Promise<void> {
    if (list.loading)
      return
    if (outdatedInView().length)
      return loadOutdatedInView()
    if (!list.ended)
      await (lastPage ? loadPages(lastPage + 1) : refresh())
  }

  async function loadPages(first: number, last = first) {
    const thisLoad = ++latestLoad
    list.loading = true
    list.goesOn = first > 1
    list.failed = false
    try {
      const pages: (PageResult<Row> | null)[] = []
      for (let pageNum = first; pageNum <= last; pageNum++) {
        const answer = await ask({ pageNum, pageSize, condition: askedCondition })
        if (!answer || thisLoad !== latestLoad)
          return
        pages.push(answer.data)
      }
      insertPages(first, pages)
    }
    catch {
      list.failed ||= thisLoad === latestLoad
    }
    finally {
      if (thisLoad === latestLoad)
        list.loading = false
    }
  }

  /** An answer without data is one without rows. */
  function insertPages(first: number, answers: (PageResult<Row> | null)[]) {
    const last = first + answers.length - 1
    const { records, total, pages } = { ...answers.at(-1) }
    const inserted = answers.flatMap(answer => answer?.records ?? [])
    const rowsToHere = [...list.rows.slice(0, (first - 1) * pageSize), ...inserted]
    const isEnd = !records?.length || (pages ? last >= pages : total ? rowsToHere.length >= total : records.length < pageSize)
    // Later pages stay unless they are outdated; those come again as the user goes on.
    const keepsLaterPages = last < lastPage && !outdatedPages.has(last + 1) && !isEnd
    list.rows = keepsLaterPages ? [...rowsToHere, ...list.rows.slice(last * pageSize)] : rowsToHere
    list.total = total ?? list.rows.length
    if (!keepsLaterPages) {
      list.ended = isEnd
      lastPage = last
    }
    for (const page of outdatedPages) {
      if (page >= first && (page <= last || !keepsLaterPages))
        outdatedPages.delete(page)
    }
  }

  function startOver(): Promise<void> {
    // Rows that no longer fit must not pass for the answer while it is under way or has failed.
    list.rows = []
    return refresh()
  }

  watch(readCondition, startOver, { deep: true })

  return list
}

export type PagedRows<Row>
  = Pick<ReturnType<typeof usePagedList<Row>>, 'loading' | 'failed' | 'ended' | 'total' | 'refresh' | 'more'> & { rows: readonly Row[] }

/** What the user can be shown of a list, as a record says it. */
export const stateOf = ({ rows, failed, ended }: Pick<PagedRows<unknown>, 'rows' | 'failed' | 'ended'>): LoadState =>
  rows.length ? 'there' : failed ? 'failed' : ended ? 'nothing' : 'coming'
