/*
 * Builds the chart options that compare two years month by month, as columns or lines. Both series
 * are laid on the same twelve months and share one money axis, whose end is worked out from the
 * higher of the two years. The size decides the rest: the small chart shows four months at a time,
 * and the turned one swaps its axes and tilts its labels.
 */
import type { ReportDay } from './report-day'
import type { ChartOption } from '@/components/chart/echarts'
import type { YearMonths } from './month-sales'
import { tooltipDemo2, yAxiosIsMoney } from '@/components/chart/formatters'
import { amountsByMonth, axisOf, calendar } from './month-sales'

export type ChartKind = 'column' | 'line'
/** Turned, it is read on a phone held across. */
export type ChartSize = 'small' | 'large' | 'turned'

export const yearColours = { before: '#FFA75A', now: '#15C293' }

interface TipItem { marker: string, seriesName: string, name: string, value?: number | null }

/** The scroll bar below four months, which a finger may also move in the chart itself. */
const fourMonths = [
  { type: 'inside' as const, startValue: 0, endValue: 3 },
  {
    type: 'slider' as const,
    startValue: 0,
    endValue: 3,
    height: 8,
    bottom: 4,
    showDetail: false,
    showDataShadow: false,
    brushSelect: false,
  },
]

/** Both years month by month. */
export function monthChart(kind: ChartKind, months: YearMonths, { year }: Pick<ReportDay, 'year'>, size: ChartSize): ChartOption {
  // One end for both years, or their heights could not be compared: with 12345.67 as the highest
  // amount it is 20000. Axis labels and tooltip get it too, so that they format amounts by the
  // same measure.
  const max = axisOf(months)
  const isTurned = size === 'turned'
  const isSmall = size === 'small'
  const rotate = isTurned ? -90 : 0
  // Turned, the months run along the y axis, which counts from the bottom up; `inverse` puts
  // January at the top. `interval: 0` keeps all twelve labels from being thinned out.
  const time = {
    type: 'category' as const,
    data: calendar,
    inverse: isTurned,
    axisLabel: { rotate: isTurned ? -60 : isSmall ? 0 : 30, interval: 0 },
  }
  const money = {
    type: 'value' as const,
    min: 0,
    max,
    splitNumber: isSmall ? undefined : 8,
    position: isTurned ? 'top' as const : undefined,
    axisLabel: { rotate, formatter: (value: number) => String(yAxiosIsMoney(value, max)) },
  }
  const look = kind === 'column'
    ? { type: 'bar' as const, barWidth: isSmall ? 20 : 10 }
    : { type: 'line' as const, symbol: 'emptyCircle', lineStyle: { width: 1 } }
  return {
    grid: isTurned ? { top: 40, right: 12, bottom: 8, left: 32 } : { top: 16, right: 12, bottom: isSmall ? 36 : 28, left: 40 },
    ...isTurned ? { xAxis: money, yAxis: time } : { xAxis: time, yAxis: money },
    dataZoom: isSmall ? fourMonths : [{ type: 'inside', [isTurned ? 'yAxisIndex' : 'xAxisIndex']: 0 }],
    tooltip: {
      trigger: 'axis',
      // Months without an amount are null and are left out of the tooltip, while a real 0 stays.
      // The filter is also what makes `value!` hold.
      formatter: items => (items as unknown as TipItem[]).filter(({ value }) => typeof value === 'number')
        .map(({ marker, seriesName, name, value }) => `${marker}${tooltipDemo2({ name: seriesName, data: value! }, name, max)}`).join('\n'),
    },
    series: [
      { ...look, name: `${year - 1}-销售金额`, color: yearColours.before, data: amountsByMonth(months.before) },
      { ...look, name: `${year}-销售金额`, color: yearColours.now, data: amountsByMonth(months.now) },
    ],
  }
}
