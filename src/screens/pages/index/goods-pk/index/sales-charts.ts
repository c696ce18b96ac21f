/*
 * Builds the chart options for the sales of one or two compared products: stacked bars by channel,
 * and lines for one figure over time. Both charts first gather the times of both products into one
 * axis and then lay the figures along it, so a place in any series means the same time. Amounts
 * that are missing stay null on the way. The highest value found sets the end of the shared
 * frame's axis, and each side brings its own colours.
 */
import type { ChartOption } from '@/components/chart/echarts'
import type { PkChannelSeries, PkTimePoint, PkTimeSeries, SalesFormat } from '@/records/goods/goods-comparison'
import type { BarSeriesOption } from 'echarts/charts'
import { chartColours } from '@/components/chart/colours'
import { $parseFloat } from '@/core/util/amount'
import { addCalc } from '@/core/util/decimal'

type Figure = PkTimePoint['orderAmount'] | undefined

/** Null where there is no figure: a gap, not a zero. */
function numberOf(figure: Figure): number | null {
  // Empty figures are caught before parsing, and text that parses to no number ends as null too. A
  // real 0 stays 0.
  const number = figure === null || figure === undefined || figure === '' ? Number.NaN : $parseFloat(figure)
  return Number.isNaN(number) ? null : number
}

/** The figures in the order of the axis, whatever order they came in. */
function along(times: string[], points: { countTime?: string | null, figure: Figure }[]) {
  // If a time occurs twice, the later figure replaces the earlier one.
  const figures = new Map(points.map(({ countTime, figure }) => [countTime, numberOf(figure)]))
  return times.map(time => figures.get(time) ?? null)
}

/**
 * Keeps the order of first appearance and does not sort: times that only the second product has
 * come after all of the first one's. Points without a time drop out, because an empty list
 * flattens to nothing.
 */
const timesOf = (points: { countTime?: string | null }[]) => [...new Set(points.flatMap(({ countTime }) => countTime ?? []))]

/**
 * 12345 becomes "1.2万" and 20000 becomes "2万", as the conversion back to a number drops a trailing
 * ".0". Below 10000 the value is rounded to a whole number.
 */
const short = (value: number) => value >= 10000 ? `${Number((value / 10000).toFixed(1))}万` : String(Math.round(value))

/**
 * Four equal steps fill the axis: with `max` 16 the interval is 4. A `max` of 0 turns both
 * settings into undefined, which leaves the scale to the chart instead of an axis of no height.
 */
const frame = (times: string[], max: number): ChartOption => ({
  grid: { top: 40, right: 0, bottom: 40, left: 0 },
  dataZoom: [{ type: 'inside', start: 1, end: 10, minValueSpan: 4 }],
  xAxis: { type: 'category', data: times, axisLine: { show: false }, axisLabel: { fontSize: 10, color: chartColours.textFaint } },
  yAxis: {
    type: 'value',
    splitNumber: 4,
    interval: max / 4 || undefined,
    max: max || undefined,
    axisLabel: { fontSize: 10, color: chartColours.textFaint, formatter: short },
    splitLine: { lineStyle: { color: '#E6E6E6', type: 'dotted', width: 1 } },
  },
})

/**
 * What tells one product's drawing from the other's. Two sides must not share a `name`, or their
 * bars would be piled onto one stack.
 */
interface Side {
  /** Names the side's stack. */
  name: 'goods' | 'compareGoods'
  colour: string
  channels: Record<SalesFormat, string>
  /** Under its line. */
  ground: string
}

/** From the bottom of a stack to its top. */
export const channels: SalesFormat[] = ['纯销', '分销', '终端']

export const reference: Side = {
  name: 'goods',
  colour: '#7554FA',
  channels: { 纯销: '#8169F7', 分销: '#9D85FF', 终端: '#E0D9FF' },
  ground: '238, 233, 253',
}

export const compared: Side = {
  name: 'compareGoods',
  colour: '#FF5D2D',
  channels: { 纯销: '#FF5D2D', 分销: '#FFB992', 终端: '#FFEFD0' },
  ground: '255, 158, 68',
}

/**
 * Corners run clockwise from the top left. The lowest channel is rounded below and the highest
 * above, so a full stack looks like one bar.
 */
const corners: Record<SalesFormat, number[]> = { 纯销: [0, 0, 2, 2], 分销: [0, 0, 0, 0], 终端: [2, 2, 0, 0] }

/** One product's stacks, and the height of the highest. */
function stacksOf({ salesChannelList }: PkChannelSeries, times: string[], side: Side) {
  // One row per channel in the order of `channels`, each as long as `times`; a channel that the
  // product lacks becomes a row of nulls.
  const amounts = channels.map(format => along(
    times,
    (salesChannelList?.find(channel => channel.salesFormat === format)?.salesChannelList ?? [])
      .map(({ countTime, orderAmount }) => ({ countTime, figure: orderAmount })),
  ))
  const totals = times.map((_, time) => amounts.reduce((total, channel) => addCalc(total, channel[time]), 0))
  // The leading 0 keeps the result finite when there are no times.
  const highest = Math.max(0, ...totals)
  // `indexOf` finds the earliest of equal peaks. Without sales, -1 matches no place and no label
  // is drawn.
  const peak = highest ? totals.indexOf(highest) : -1

  // The series follow the order of `channels`, which is what puts 终端 on top. The peak label hangs
  // on that series, so it stands above the whole stack; if 终端 has no amount there, a 0 is put in
  // to carry the label.
  const series = channels.map((name, place): BarSeriesOption => ({
    name,
    type: 'bar',
    stack: side.name,
    barWidth: 20,
    barGap: '4%',
    itemStyle: { color: side.channels[name], borderColor: side.colour, borderWidth: 1, borderRadius: corners[name] },
    data: amounts[place]!.map((value, time) => name === '终端' && time === peak
      ? { value: value ?? 0, label: peakLabel(highest, side.colour) }
      // A bar without height would still show its border.
      : value || null),
  }))
  return { series, highest }
}

/**
 * The names in braces pick the styles under `rich`, so they must match its keys. The first line is
 * the total in the side's colour, the second the faint word 最高.
 */
const peakLabel = (total: number, colour: string) => ({
  show: true,
  position: 'top' as const,
  formatter: `{total|${total}}\n{highest|最高}`,
  rich: {
    total: { color: colour, fontWeight: 500, lineHeight: 14, padding: [0, 0, 6, 0] },
    highest: { color: chartColours.textFaint, fontSize: 10, lineHeight: 6 },
  },
})

/** Sales amounts by channel, a stack for each product at each time. */
export function channelChart(goods?: PkChannelSeries, compareGoods?: PkChannelSeries): ChartOption {
  const sides = [[goods, reference], [compareGoods, compared]] as const
  // Taken from both products and all their channels, so that a month known to one of them still
  // has its place for the other.
  const times = timesOf([goods, compareGoods]
    .flatMap(one => one?.salesChannelList ?? [])
    .flatMap(channel => channel.salesChannelList ?? []))
  // A product that is not given adds no stacks, and the other keeps its own colours.
  const stacks = sides.flatMap(([one, side]) => one ? stacksOf(one, times, side) : [])
  return {
    ...frame(times, Math.max(0, ...stacks.map(({ highest }) => highest))),
    tooltip: { trigger: 'item' },
    series: stacks.flatMap(({ series }) => series),
  }
}

export const lineColours = { goods: '#7756FA', compareGoods: '#FC8406' }

/**
 * Whatever a time point holds besides its time can be drawn as a line.
 */
export type TrendKey = Exclude<keyof PkTimePoint, 'countTime'>

/** One figure over time, a line for each product. */
export function trendChart(key: TrendKey, goods?: PkTimeSeries, compareGoods?: PkTimeSeries): ChartOption {
  const sides = [[goods, lineColours.goods, reference.ground], [compareGoods, lineColours.compareGoods, compared.ground]] as const
  // The first product's times come first, then those that the second one adds.
  const times = timesOf([goods, compareGoods].flatMap(one => one?.statisticsList ?? []))
  const lines = sides.flatMap(([one, colour, ground]) => one
    ? {
        name: one.drugNm,
        colour,
        ground,
        data: along(times, (one.statisticsList ?? []).map(point => ({ countTime: point.countTime, figure: point[key] }))),
      }
    : [])
  // Gaps count as 0 here for the maximum only; the lines themselves keep their nulls.
  const highest = Math.max(0, ...lines.flatMap(({ data }) => data.map(value => value ?? 0)))
  // Rounding up to a multiple of four makes the four steps whole numbers: a highest value of 13
  // gives an axis to 16 in steps of 4, where 13 itself would give steps of 3.25.
  return {
    ...frame(times, 4 * Math.ceil(highest / 4)),
    tooltip: { trigger: 'axis' },
    series: lines.map(({ name, colour, ground, data }) => ({
      name,
      type: 'line',
      symbol: 'circle',
      symbolSize: 4,
      showAllSymbol: true,
      lineStyle: { width: 1, color: colour },
      itemStyle: { color: colour },
      areaStyle: {
        color: {
          type: 'linear',
          x: 0,
          y: 0,
          x2: 0,
          y2: 1,
          colorStops: [{ offset: 0, color: `rgba(${ground}, 0.8)` }, { offset: 1, color: `rgba(${ground}, 0)` }],
        },
      },
      data,
    })),
  }
}
