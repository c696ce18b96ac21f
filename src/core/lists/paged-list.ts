import type { PageQuery, PageResult, ResponseBody } from '@/records/app/page'
import { reactive, shallowReactive, shallowRef, toRaw, watch } from 'vue'
import { CallDropped } from '../request/in-flight'
import { indexesInView } from './in-view'
import { latestWins } from './latest-wins'

type PageRequest<Row, Condition> = (query: PageQuery<Condition>) => Promise<ResponseBody<PageResult<Row>>>

/**
 * A list that the server hands out page by page. `refresh` starts it anew with the condition as it is then, `more` adds
 * the next page, `renew` leaves the user where he reads: what he sees is asked for again, the rest when he comes to it. A change of the condition,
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
  /** Pages that came before the last `renew`. */
  const old = shallowReactive(new Set<number>())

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

  const conditionNow = (): Condition => JSON.parse(JSON.stringify(toRaw(present())))

  function refresh(): Promise<void> {
    fixed = conditionNow()
    lastPage = 0
    list.ended = false
    old.clear()
    return load(1)
  }

  const oldInSight = () => old.size ? indexesInView(list.rows).map(place => Math.floor(place / pageSize) + 1).filter(page => old.has(page)) : []

  async function renewSeen(): Promise<void> {
    const pages = oldInSight()
    if (pages.length)
      await load(Math.min(...pages), Math.max(...pages))
  }

  /** Without a place to keep, and when something else is asked for by now, the list starts anew. */
  function renew(): Promise<void> {
    if (JSON.stringify(conditionNow()) !== JSON.stringify(fixed))
      return refresh()
    for (let page = 1; page <= lastPage; page++)
      old.add(page)
    return oldInSight().length ? renewSeen() : refresh()
  }
  watch(() => !list.loading && !list.failed && oldInSight().length > 0, isSeen => isSeen && void renewSeen())

  async function more(): Promise<void> {
    if (list.loading)
      return
    if (oldInSight().length)
      return renewSeen()
    if (!list.ended)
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
      take(first, pages)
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
  function take(first: number, answers: (PageResult<Row> | null)[]) {
    const pageNum = first + answers.length - 1
    const { records, total, pages } = { ...answers.at(-1) }
    const fresh = answers.flatMap(answer => answer?.records ?? [])
    const upTo = [...list.rows.slice(0, (first - 1) * pageSize), ...fresh]
    const isLast = !records?.length || (pages ? pageNum >= pages : total ? upTo.length >= total : records.length < pageSize)
    // What follows stays when it is newer than the last renewal; else it comes again as the user goes on.
    const staysBelow = pageNum < lastPage && !old.has(pageNum + 1) && !isLast
    list.rows = staysBelow ? [...upTo, ...list.rows.slice(pageNum * pageSize)] : upTo
    list.total = total ?? list.rows.length
    if (!staysBelow) {
      list.ended = isLast
      lastPage = pageNum
    }
    for (const page of old) {
      if (page >= first && (page <= pageNum || !staysBelow))
        old.delete(page)
    }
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
