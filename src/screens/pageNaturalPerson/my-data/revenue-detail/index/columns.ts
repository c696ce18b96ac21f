import type { ChartOption } from '@/components/chart/echarts'
import type { SettlementDetailCondition, SettlementDetailVo } from '@/records/promoters/promoter-earnings'
import { $parseFloat } from '@/core/util/amount'

export interface Column { label: string, amount: number }

export const earningsNames = { estimate: '预估收益', settlement: '结算收益' }

/** The newest first, as the records come. */
export function columnsOf(
  records: readonly SettlementDetailVo[],
  { earningsType, timeType }: Pick<SettlementDetailCondition, 'earningsType' | 'timeType'>,
): Column[] {
  return records.map(({ orderCreateDate, estimateAmount, settlementTime, settlementAmount }) => {
    const [time = '', amount] = earningsType === 'estimate' ? [orderCreateDate, estimateAmount] : [settlementTime, settlementAmount]
    return { label: timeType === 'day' ? time.slice(5, 10) : `${Number(time.slice(5, 7))}月`, amount: $parseFloat(amount) }
  })
}

const inView = 6

/**
 * Six columns, with a bar to move to the others; `newer` columns lie out of view at the right. They are counted from the
 * newest: so older ones can be added without changing the places of the others.
 */
export function earningsChart(columns: readonly Column[], name: string, newer: number): ChartOption {
  const part = { startValue: newer, endValue: Math.min(newer + inView, columns.length) - 1, zoomLock: true }
  return {
    animation: false,
    grid: { top: 15, right: 10, bottom: 36, left: 5 },
    xAxis: { type: 'category', inverse: true, data: columns.map(({ label }) => label), splitLine: { show: false } },
    yAxis: { type: 'value', min: 0, splitLine: { show: false }, axisLabel: { formatter: (value: number) => value.toFixed(2) } },
    dataZoom: [
      { type: 'inside', ...part, zoomOnMouseWheel: false, moveOnMouseWheel: true },
      {
        type: 'slider',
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
