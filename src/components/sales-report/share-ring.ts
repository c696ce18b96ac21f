import type { ChartOption } from '@/components/chart/echarts'
import { ringDemo1 } from '@/components/chart/formatters'
import { toPx } from '@/platform/screen'

/** A part of the year's sales, in percent. */
export interface Share {
  name: string
  proportion: number
}

export const ringColours = ['#F9911C', '#F62426', '#EB0496', '#954BBF', '#73C0DE', '#FDC40D', '#FAEC01', '#02C17B', '#0AD4E8', '#3891E3']

export const shareRing = (shares: readonly Share[]): ChartOption => ({
  tooltip: { trigger: 'item', formatter: (slice) => {
    const { name, proportion } = shares[(slice as { dataIndex: number }).dataIndex]!
    return ringDemo1({ name, detailName: name, data: proportion })
  } },
  series: [{
    type: 'pie',
    radius: [toPx(80), toPx(116)],
    startAngle: 0,
    label: { show: false },
    emphasis: { scaleSize: 10, itemStyle: { opacity: 0.5 } },
    // Left to itself the chart gives products of one name one colour, and the labels beside it no longer fit.
    data: shares.map(({ name, proportion }, place) => ({ name, value: proportion, itemStyle: { color: ringColours[place] } })),
  }],
})
