/*
 * Lists the time frames of the panel in a fixed order, each with the key that stands for it and
 * the words shown with its figures.
 */
import type { TimeFrame } from '@/records/sales/sales-figures'

interface Frame {
  key: TimeFrame
  tab: string
  /** Begins the captions of its figures. */
  name: string
  /**
   * Names the earlier period that a change is measured against, so it must fit the key: "本月" goes
   * with "较上月".
   */
  before: string
  /** What a customer's streak is counted in. */
  navText: string
}

export const frames: Frame[] = [
  { key: 'TODAY', tab: '当日', name: '今日', before: '较昨日', navText: '天' },
  { key: 'YESTERDAY', tab: '昨日', name: '昨日', before: '较前一日', navText: '天' },
  { key: 'MONTH', tab: '当月', name: '本月', before: '较上月', navText: '月' },
  { key: 'LASTMONTH', tab: '上月', name: '上月', before: '较前一月', navText: '月' },
  { key: 'QUARTER', tab: '本季度', name: '本季度', before: '较上季度', navText: '季' },
  { key: 'THISYEAR', tab: '本年度', name: '本年', before: '较去年', navText: '年' },
]
