/*
 * Holds the choice of earnings kind and period and keeps the list, the chart columns and the total
 * in step with it. A change of choice recomputes the condition, which the paged list takes for its
 * queries; the rows that arrive become columns, and the sum is kept beside them.
 */
import type { Period } from './period'
import type { PageQuery } from '@/records/app/page'
import type { SettlementDetailCondition } from '@/records/promoters/promoter-earnings'
import { computed, reactive, shallowRef } from 'vue'
import { pageSettlementDetail } from '@/api/promoters/promoter-earnings'
import { stateOf, usePagedList } from '@/core/lists/paged-list'
import { serverNow } from '@/core/request/server-clock'
import { columnsOf } from './columns'
import { earningsCondition } from './period'

/** What the promoter earned in a period; another choice asks anew, and `more` brings older columns. */
export function useEarnings() {
  // Read once from the server's clock, so the condition and the offered periods rest on the same
  // day.
  const today = new Date(serverNow())
  const choice = reactive<Period & Pick<SettlementDetailCondition, 'earningsType' | 'timeType'>>({
    earningsType: 'estimate',
    timeType: 'day',
    year: today.getFullYear(),
    month: 0,
  })
  // `choice` holds both the kind and the period, hence it is passed twice.
  const condition = computed(() => earningsCondition(choice, choice, today))

  /** The sum comes with every page; it holds for what was asked. */
  const sum = shallowRef({ asked: '', amount: '' })
  async function ask(query: PageQuery<SettlementDetailCondition>) {
    const { data, ...answer } = await pageSettlementDetail(query)
    const isEstimate = query.condition?.earningsType === 'estimate'
    // The sum is stored with the condition it answers. While the two texts differ, `total` is
    // undefined, so a sum is not shown under another choice.
    sum.value = { asked: JSON.stringify(query.condition), amount: isEstimate ? data.totalEstimateAmount : data.totalSettlementAmount }
    return { ...answer, data: data.pageResponseDto }
  }

  const records = usePagedList(ask, () => condition.value, { pageSize: 40 })
  // Takes the condition and not the choice: for settlements its `timeType` is month even if day
  // was chosen, and the labels must follow that.
  const columns = computed(() => columnsOf(records.rows, condition.value))

  return reactive({
    today,
    choice,
    total: computed(() => sum.value.asked === JSON.stringify(condition.value) ? sum.value.amount : undefined),
    /** As `RecordView` takes it. */
    columns: {
      data: columns,
      loading: computed(() => records.loading),
      state: computed(() => stateOf(records)),
      refresh: records.refresh,
    },
    more: records.more,
  })
}
