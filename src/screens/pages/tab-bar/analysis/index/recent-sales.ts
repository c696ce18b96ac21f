/*
 * Gathers the goods and customer counts of three periods and the sales trend into records that are
 * refreshed together. Whose figures they are is decided by `team`, which is handed to the records
 * as a function and not as a fixed value; left out, it adds no team to the question.
 */
import type { ResponseBody } from '@/records/app/page'
import type { GoodsCustomerCountVo, SalesTrendVo } from '@/records/sales/sales-figures'
import { useRecord } from '@/core/lists/record'
import { $parseFloat } from '@/core/util/amount'

const frames = [
  { code: 'TODAY', now: '今日', before: '昨日' },
  { code: 'MONTH', now: '本月', before: '上月' },
  { code: 'THISYEAR', now: '本年', before: '去年' },
] as const

interface Team { teamId?: string }
interface Requests {
  counts: (frame: Team & { timeFrameCode: typeof frames[number]['code'] }) => Promise<ResponseBody<GoodsCustomerCountVo>>
  trend: (team: Team) => Promise<ResponseBody<SalesTrendVo[] | null>>
}

/** How many goods and customers there were lately and what they came to: the salesman's own, or a team's. */
export function useRecentSales({ counts, trend }: Requests, team: () => Team = () => ({})) {
  // Each period has a record of its own, so its counts are kept apart from those of the others.
  const periods = frames.map(frame => ({ ...frame, counts: useRecord(counts, () => ({ timeFrameCode: frame.code, ...team() })) }))
  // Amounts come as text and are parsed here for the chart; when the server sends null, the data
  // is undefined.
  const amounts = useRecord(async (team: Team) => {
    const { data } = await trend(team)
    return { data: data?.map(({ countTime, orderAmount }) => ({ key: countTime, value: $parseFloat(orderAmount) })) }
  }, team)

  return {
    periods,
    amounts,
    refresh: () => Promise.all([amounts, ...periods.map(period => period.counts)].map(record => record.refresh())),
  }
}

export type RecentSalesFigures = ReturnType<typeof useRecentSales>
