import type { ChartOption } from '@/components/chart/echarts'
import type { SettlementDetailCondition, SettlementDetailVo } from '@/records/promoters/promoter-earnings'
import { $parseFloat } from '@/core/util/amount'

export interface Column { label: string, amount: number }

export const earningsNames = { estimate: '预估收益', settlement: '结算收益' }

/** The records come with the newest first; the newest column stands at the right. */
export function columnsOf(
  records: readonly SettlementDetailVo[],
  { earningsType, timeType }: Pick<SettlementDetailCondition, 'earningsType' | 'timeType'>,
): Column[] {
  return records.map(({ orderCreateDate, estimateAmount, settlementTime, settlementAmount }) => {
    const [time = '', amount] = earningsType === 'estimate' ? [orderCreateDate, estimateAmount] : [settlementTime, settlementAmount]
    return { label: timeType === 'day' ? time.slice(5, 10) : `${Number(time.slice(5, 7))}月`, amount: $parseFloat(amount) }
  }).reverse()
}

const inView = 6

/** Six columns with a bar that moves them; `newer` columns are out of view at the right. */
export function earningsChart(columns: readonly Column[], name: string, newer: number): ChartOption {
  const last = columns.length - 1 - newer
  const part = { startValue: Math.max(0, last - inView + 1), endValue: last, zoomLock: true }
  return {
    animation: false,
    grid: { top: 15, right: 10, bottom: 36, left: 5 },
    xAxis: { type: 'category', data: columns.map(({ label }) => label), splitLine: { show: false } },
    yAxis: { type: 'value', min: 0, splitLine: { show: false }, axisLabel: { formatter: (value: number) => value.toFixed(2) } },
    dataZoom: [
      { type: 'inside', ...part, zoomOnMouseWheel: false, moveOnMouseWheel: true, filterMode: 'none' },
      {
        type: 'slider',
        filterMode: 'none',
        ...part,
        show: columns.length > inView,
        height: 8,
        bottom: 4,
        showDetail: false,
        showDataShadow: false,
        brushSelect: false,
      },
    ],
    tooltip: { trigger: 'axis' },
    series: [{ name, type: 'bar', barWidth: 20, color: '#15C293', data: columns.map(({ amount }) => amount) }],
  }
}
