import type { PageQuery, PageResult, ResponseBody } from '@/records/page'
import { reactive, shallowRef, toRaw, watch } from 'vue'
import { CallDropped } from '../request/in-flight'
import { latestWins } from './latest-wins'

type PageRequest<Row, Condition> = (query: PageQuery<Condition>) => Promise<ResponseBody<PageResult<Row>>>

/** A longer list starts anew: its pages would come too late. */
const mostRenewed = 8

/**
 * A list that the server hands out page by page. `refresh` starts it anew with the condition as it is then, `more` adds
 * the next page, `renew` brings what is there up to date and leaves the user where he reads. A change of the condition,
 * or of the served customer whose rows they are, refreshes by itself.
 */
export function usePagedList<Row, Condition extends object = object>(
  request: PageRequest<Row, Condition>,
  condition: Condition | (() => Condition) = {} as Condition,
  { pageSize = 10 } = {},
) {
  const ask = latestWins(request, startAnew)
  const present = () => typeof condition === 'function' ? condition() : condition
  /** The condition of page 1 holds for all pages after it. */
  let fixed: Condition
  let lastPage = 0
  let turn = 0

  const list = reactive({
    rows: shallowRef<Row[]>([]),
    total: 0,
    loading: false,
    /** The last page that was asked for did not come; `more` asks for it again. */
    failed: false,
    /** Every row is here. */
    ended: false,
    refresh,
    renew,
    more,
  })

  function loadAnew(pages: number): Promise<void> {
    fixed = JSON.parse(JSON.stringify(toRaw(present())))
    lastPage = 0
    list.ended = false
    return load(1, pages)
  }

  function refresh() {
    return loadAnew(1)
  }

  function renew() {
    const pages = Math.ceil(list.rows.length / pageSize)
    return loadAnew(pages > mostRenewed ? 1 : Math.max(1, pages))
  }

  async function more(): Promise<void> {
    if (list.loading || list.ended)
      return
    await (lastPage ? load(lastPage + 1) : refresh())
  }

  async function load(first: number, last = first) {
    const mine = ++turn
    list.loading = true
    list.failed = false
    try {
      const pages: (PageResult<Row> | null)[] = []
      for (let pageNum = first; pageNum <= last; pageNum++) {
        const answer = await ask({ pageNum, pageSize, condition: fixed })
        if (!answer || mine !== turn)
          return
        pages.push(answer.data)
      }
      pages.forEach((page, index) => take(first + index, page))
    }
    catch (reason) {
      if (mine === turn)
        list.failed = !(reason instanceof CallDropped)
    }
    finally {
      if (mine === turn)
        list.loading = false
    }
  }

  /** An answer without data is one without rows. */
  function take(pageNum: number, data: PageResult<Row> | null) {
    const { records, total, pages } = { ...data }
    const rows = records ?? []
    list.rows = pageNum === 1 ? rows : [...list.rows, ...rows]
    list.total = total ?? list.rows.length
    list.ended = !rows.length || (pages ? pageNum >= pages : total ? list.rows.length >= total : rows.length < pageSize)
    lastPage = pageNum
  }

  function startAnew() {
    // Rows that no longer fit must not pass for the answer while it is under way or has failed.
    list.rows = []
    void refresh()
  }

  watch(present, startAnew, { deep: true })

  return list
}

export type PagedRows<Row> = Pick<ReturnType<typeof usePagedList<Row>>, 'loading' | 'failed' | 'ended' | 'total' | 'refresh' | 'more'> & { rows: readonly Row[] }
