import type { PageQuery, PageResult, ResponseBody } from '@/records/app/page'
import type { OrderPageVo, OrderQueryCondition } from '@/records/orders/order-list'
import type { OrderCounts, OrderTab, Progress } from './order-states'
import { reactive, ref, shallowRef, toRefs, watch } from 'vue'
import { latestWins } from '@/core/lists/latest-wins'
import { usePagedList } from '@/core/lists/paged-list'
import { retryWith } from '@/core/lists/record'

interface OrderSource<State extends string, Order, Condition> {
  page: (query: PageQuery<Condition>) => Promise<ResponseBody<PageResult<Order>>>
  count: (condition: NoInfer<Condition>) => Promise<ResponseBody<OrderCounts | null>>
  /** The condition without the order's state. The list asks anew when reactive data that this reads has changed. */
  condition: () => NoInfer<Condition>
  /** What a chosen state asks for. */
  narrow: (state: State | '', progress: Progress | null) => Partial<NoInfer<Condition>>
  pageSize?: number
}

/** Orders by state, with the numbers on the tabs. */
export function useOrderList<State extends string, Order = OrderPageVo, Condition extends object = OrderQueryCondition>(
  { page, count, condition, narrow, pageSize = 20 }: OrderSource<State, Order, Condition>,
) {
  const state = shallowRef<State | ''>('')
  /** Null: none has been chosen yet. */
  const progress = ref<Progress | null>(null)
  const question = (): Condition => ({ ...condition(), ...narrow(state.value, progress.value) })

  const list = usePagedList(page, question, { pageSize })

  const counts = shallowRef<OrderCounts>()
  const askCounts = latestWins(count, recount)
  const counting = reactive({ failed: false, refresh: recount })
  async function recount() {
    counting.failed = false
    // When it fails, the user has been told, and the old numbers stay.
    const answer = await askCounts(question()).catch(() => void (counting.failed = true))
    counts.value = answer?.data ?? counts.value
  }
  watch(condition, recount, { deep: true })
  retryWith(list, counting)

  function choose(chosen: State | '', how: Progress | null = null) {
    state.value = chosen
    progress.value = how
    return refresh() // the same choice again is a wish for fresh orders
  }

  /** A tab that shows a part of its orders counts this part. */
  function countOf({ state: tab, count, options }: OrderTab<State | ''>) {
    const isKnown = list.rows.length > 0 || list.ended
    return options && tab === state.value && isKnown ? list.total : count && counts.value?.[count]
  }

  const refresh = () => Promise.all([list.refresh(), recount()])
  /** After an order has changed, here or on another page: the user stays where he reads. */
  const refreshInPlace = () => Promise.all([list.refreshInPlace(), recount()])

  /** Pulling down the orders also renews the numbers on the tabs. */
  const orders = reactive({ ...toRefs(list), refresh: async () => { await refresh() } })

  return reactive({ state, progress, orders, countOf, choose, recount, refresh, refreshInPlace })
}
