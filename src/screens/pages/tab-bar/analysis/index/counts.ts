import type { ResponseBody } from '@/records/page'
import type { GoodsCustomerCountVo } from '@/records/sales-figures'
import { useRecord } from '@/core/lists/record'

const frames = [
  { code: 'TODAY', now: '今日', before: '昨日' },
  { code: 'MONTH', now: '本月', before: '上月' },
  { code: 'THISYEAR', now: '本年', before: '去年' },
] as const

interface Frame { timeFrameCode: typeof frames[number]['code'] }

/** How many goods and customers there were today, this month and this year, of a team when one is named. */
export function useCounts(ask: (question: Frame & { teamId?: string }) => Promise<ResponseBody<GoodsCustomerCountVo>>, teamId?: () => string | undefined) {
  const counts = frames.map(frame => ({ ...frame, record: useRecord(ask, () => ({ timeFrameCode: frame.code, teamId: teamId?.() })) }))
  return { frames: counts, refresh: () => counts.forEach(({ record }) => void record.refresh()) }
}

export type Counts = ReturnType<typeof useCounts>
