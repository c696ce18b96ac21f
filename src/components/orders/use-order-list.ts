import type { PageQuery, PageResult, ResponseBody } from '@/records/page'
import type { OrderNumberVo, OrderPageVo, OrderQueryCondition } from '@/records/order-list'
import type { OrderTab, Progress, StateChoice } from './order-states'
import { reactive, ref, shallowRef } from 'vue'
import { latestWins } from '@/core/lists/latest-wins'
import { usePagedList } from '@/core/lists/paged-list'
import { stateCondition } from './order-states'

interface OrderSource {
  page: (query: PageQuery<OrderQueryCondition>) => Promise<ResponseBody<PageResult<OrderPageVo>>>
  count: (condition: OrderQueryCondition) => Promise<ResponseBody<OrderNumberVo>>
  /** Everything but the state. What it reads of reactive data asks anew when it changes. */
  condition: () => OrderQueryCondition
  pageSize?: number
}

/** Orders by state, with the numbers on the tabs. */
export function useOrderList({ page, count, condition, pageSize = 20 }: OrderSource) {
  const state = ref<StateChoice>('')
  /** Null: none has been chosen yet. */
  const progress = ref<Progress | null>(null)
  const question = () => ({ ...condition(), ...stateCondition(state.value, progress.value) })

  const orders = usePagedList(page, question, { pageSize })

  const counts = shallowRef<OrderNumberVo>()
  const askCounts = latestWins(count, recount)
  async function recount() {
    const answer = await askCounts(question()).catch(() => undefined) // the user has been told; the former numbers stay
    counts.value = answer?.data ?? counts.value
  }

  function choose(chosen: StateChoice, how: Progress | null = null) {
    state.value = chosen
    progress.value = how
    return refresh() // the same choice again is a wish for fresh orders
  }

  /** A tab that shows a part of its orders counts this part. */
  function countOf({ state: tab, count, options }: OrderTab) {
    const isKnown = orders.rows.length > 0 || orders.ended
    return options && tab === state.value && isKnown ? orders.total : count && counts.value?.[count]
  }

  const refresh = () => Promise.all([orders.refresh(), recount()])
  /** After an order has changed, here or on another page: the user stays where he reads. */
  const renew = () => Promise.all([orders.renew(), recount()])

  return reactive({ state, progress, orders, countOf, choose, recount, refresh, renew })
}
