/*
 * Loads a customer's receivables for the chosen filter and offers them as a list that can be
 * paged, with totals and ticks. Each new answer resets the ticks and the visible rows, and renews
 * the totals.
 */
import type { Filter } from './receivable-totals'
import type { ReceivableTotals } from '@/records/customers/receivable'
import { computed, reactive, ref, watch } from 'vue'
import { pendingPaymentOrderList } from '@/api/customers/customers'
import { useRecord } from '@/core/lists/record'
import { ordersOf, totalsOf } from './receivable-totals'

const pageSize = 10

/** What a customer has to pay. The server tells all at once, and the list grows as it is read. */
export function useReceivables(customer: () => string | undefined) {
  const filter = ref<Filter>(0)
  const answer = useRecord(
    async ({ buyersId, filter }: { buyersId: string, filter: Filter }) => {
      const { data } = await pendingPaymentOrderList({
        buyersId,
        isPendPaymentOrder: filter === 1 ? 'Y' : 'N',
        isOverdueOrder: filter === 2 ? 'Y' : 'N',
      })
      return { data: data ?? [] }
    },
    () => ({ buyersId: customer() ?? '', filter: filter.value }),
  )
  const orders = computed(() => ordersOf(answer.data))
  const totals = ref<Partial<ReceivableTotals>>()
  const ticked = ref<string[]>([])
  const shown = ref(pageSize)

  // An empty filtered answer keeps the known totals, so those of the previous customer must go
  // before the next answer comes.
  watch(customer, () => { totals.value = undefined }, { flush: 'sync' })
  watch(() => answer.data, (records) => {
    ticked.value = []
    shown.value = pageSize
    if (records)
      totals.value = totalsOf(records, filter.value, totals.value)
  }, { flush: 'sync' })

  const list = computed(() => ({
    rows: orders.value.slice(0, shown.value),
    total: orders.value.length,
    loading: false,
    failed: false,
    ended: shown.value >= orders.value.length,
    refresh: answer.refresh,
    // Shows more of what is already loaded: with 25 orders 10, 20, then all, as 30 passes the end.
    more: async () => { shown.value += pageSize },
  }))

  return reactive({ filter, answer, orders, totals, ticked, list })
}
