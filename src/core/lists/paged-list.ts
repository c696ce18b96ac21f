import type { PageQuery, PageResult, ResponseBody } from '@/records/page'
import { reactive, shallowRef, toRaw, watch } from 'vue'
import { CallDropped } from '../request/in-flight'
import { latestWins } from './latest-wins'

type PageRequest<Row, Condition> = (query: PageQuery<Condition>) => Promise<ResponseBody<PageResult<Row>>>

/**
 * A list that the server hands out page by page. `refresh` starts it anew with the condition as it is then, `more` adds
 * the next page; a change of the condition, or of the served customer whose rows they are, refreshes by itself.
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
    more,
  })

  function refresh(): Promise<void> {
    fixed = JSON.parse(JSON.stringify(toRaw(present())))
    lastPage = 0
    list.ended = false
    return load(1)
  }

  async function more(): Promise<void> {
    if (list.loading || list.ended)
      return
    await (lastPage ? load(lastPage + 1) : refresh())
  }

  async function load(pageNum: number) {
    const mine = ++turn
    list.loading = true
    list.failed = false
    try {
      const answer = await ask({ pageNum, pageSize, condition: fixed })
      if (answer && mine === turn)
        take(pageNum, answer.data)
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
