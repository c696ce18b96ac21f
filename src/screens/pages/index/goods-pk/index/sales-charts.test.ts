/*
 * Checks the chart options built from sales figures: the order of the stacks, the height of the
 * axis, the label of the peak, and gaps where figures are missing. The helpers build only the
 * fields that the charts read, and the casts cover the rest.
 */
import type { PkChannelSeries, PkTimeSeries } from '@/records/goods/goods-comparison'
import { expect, test } from 'vitest'
import { channelChart, trendChart } from './sales-charts'

/** Amounts by month, from January on. */
const months = (amounts: (string | null)[]) => amounts.map((orderAmount, place) => ({ countTime: `2024-0${place + 1}`, orderAmount }))

const channelsOf = (productId: string, amounts: Record<string, (string | null)[]>) => ({
  productId,
  drugNm: productId,
  salesChannelList: Object.entries(amounts).map(([salesFormat, list]) => ({ salesFormat, salesChannelList: months(list) })),
}) as PkChannelSeries

const trendOf = (drugNm: string, orderCount: (number | string | null)[]) => ({
  productId: drugNm,
  drugNm,
  statisticsList: orderCount.map((count, place) => ({ countTime: `2024-0${place + 1}`, orderCount: count })),
}) as PkTimeSeries

// What a test reads of an option whose type allows much more.
interface Drawn { yAxis: { max: number }, xAxis: { data: string[] }, series: { name: string, stack?: string, data: unknown[] }[] }

test('each product has its stacks, the axis room for both, and the first highest stack its label', () => {
  const chart = channelChart(
    channelsOf('ours', { 终端: ['500', null, '100'], 分销: ['1,000.00', '1,500', null], 纯销: [null, null, null] }),
    channelsOf('theirs', { 终端: ['0.1', '2,300'], 分销: ['0.2', ''] }),
  ) as unknown as Drawn
  // The second product's February has 2,300 and an empty figure; the first product reaches 1,500
  // at most, so the axis ends at 2300.
  expect(chart.yAxis.max).toBe(2300)
  expect(chart.series.map(({ stack, name }) => `${stack} ${name}`)).toEqual([
    'goods 纯销',
    'goods 分销',
    'goods 终端',
    'compareGoods 纯销',
    'compareGoods 分销',
    'compareGoods 终端',
  ])
  // A channel without figures still gets its series, so the order within a stack stays the same.
  expect(chart.series[0]!.data).toEqual([null, null, null])
  expect(chart.series[1]!.data).toEqual([1000, 1500, null])
  // 1,500 twice: the label stands at the earlier one.
  expect(chart.series[2]!.data)
    .toEqual([{ value: 500, label: expect.objectContaining({ formatter: '{total|1500}\n{highest|最高}' }) }, null, 100])
  // Series 5 is 终端 of the second product, whose own peak is in February; the peak is found for
  // each product apart.
  expect(chart.series[5]!.data[1]).toMatchObject({ value: 2300 })
})

test.each([
  ['alone', [13, null, '12'], undefined, 16],
  ['beside a higher one', [13, null, 12], [2, 21], 24],
])('a product %s', (_, ours, theirs, max) => {
  const chart = trendChart('orderCount', trendOf('ours', ours), theirs && trendOf('theirs', theirs)) as unknown as Drawn
  // The axis ends at the next multiple of four: 13 gives 16, and 21 gives 24.
  expect(chart.yAxis.max).toBe(max)
  // A missing value is a gap and moves nothing.
  expect(chart.series.map(({ data }) => data)).toEqual([[13, null, 12], ...theirs ? [[2, 21, null]] : []])
  // The second product has no third month, yet the axis keeps it and its line gets null there.
  expect(chart.xAxis.data).toEqual(['2024-01', '2024-02', '2024-03'])
})

test('without figures there are no lines', () => {
  // With neither product given, the highest value is 0 and the chart is still built.
  expect(trendChart('orderCount').series).toEqual([])
})
