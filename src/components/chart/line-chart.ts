import type { ChartOption } from './echarts'
import { chartColours } from './colours'

const { theme: line, danger: risen, success: fallen } = chartColours

/** An amount of a day, which is written as "20240105" or "2024-01-05"; null leaves a gap. */
export interface DayAmount { key?: string | null, value: number | null }

export interface LineLook {
  /** What the amounts are. */
  name: string
  /** Days are written with their year. */
  showsYears?: boolean
  /** An amount that equals the one before is labelled in grey, not as a fall. */
  greyLevel?: boolean
  /** To be read on a phone held across. */
  isTurned?: boolean
}

export function dayLabel(key?: string | null, showsYears = false): string {
  if (!key)
    return ''
  const day = key.slice(4).replace(/^-/, '')
  return showsYears ? key : day.replace(/^(\d\d)(\d\d)$/, '$1-$2')
}

/** 0, or the lowest amount of days with more returns than sales. */
const axisStart = (points: readonly DayAmount[]): number => Math.min(0, ...points.map(({ value }) => value ?? 0))

/** The end of the axis: one step above the highest amount, so that its label has room. */
function axisEnd(points: readonly DayAmount[]): number {
  const highest = points.reduce((highest, { value }) => Math.max(highest, value ?? 0), 0)
  return highest + 10 ** (String(Math.trunc(highest)).length - 1)
}

/** Each amount with its label: red when it has risen since the last known one. */
function labelled(points: readonly DayAmount[], greyLevel = false) {
  let last: number | undefined
  return points.map(({ value }) => {
    if (value === null)
      return null
    const color = last === undefined || (greyLevel && value === last) ? undefined : value > last ? risen : fallen
    last = value
    return { value, label: { color } }
  })
}

const fading = (isTurned: boolean) => ({
  type: 'linear' as const,
  ...isTurned ? { x: 1, y: 0, x2: 0, y2: 0 } : { x: 0, y: 0, x2: 0, y2: 1 },
  colorStops: [{ offset: 0, color: `${line}40` }, { offset: 1, color: `${line}00` }],
})

/** The box stands beside the finger, on the side where there is more room. */
export const besideFinger = ([x, y]: number[], { viewSize: [width, height] }: { viewSize: number[] }) =>
  [x! < width! / 2 ? x! + 8 : x! - 108, y! < height! / 2 ? y! + 8 : y! - 68]

/** Amounts over the days. */
export function lineChart(points: readonly DayAmount[], { name, showsYears, greyLevel, isTurned = false }: LineLook): ChartOption {
  const rotate = isTurned ? -90 : 0
  const days = {
    type: 'category' as const,
    data: points.map(({ key }) => dayLabel(key, showsYears)),
    boundaryGap: true,
    inverse: isTurned,
    axisLabel: { rotate, hideOverlap: true },
  }
  const amounts = {
    type: 'value' as const,
    min: axisStart(points),
    max: axisEnd(points),
    splitNumber: isTurned ? 8 : 4,
    position: isTurned ? 'top' as const : undefined,
    // The label of the first point begins left of it.
    axisLabel: { rotate, showMinLabel: axisStart(points) === 0, showMaxLabel: false, margin: 14 },
  }
  return {
    animation: false,
    grid: isTurned ? { top: 50, right: 24, bottom: 10, left: 36 } : { top: 20, right: 12, bottom: 24, left: 46 },
    ...isTurned ? { xAxis: amounts, yAxis: days } : { xAxis: days, yAxis: amounts },
    dataZoom: [{ type: 'inside', [isTurned ? 'yAxisIndex' : 'xAxisIndex']: 0, start: 1, end: 10, minValueSpan: 5 }],
    tooltip: {
      trigger: 'axis',
      ...isTurned && { position: (finger, _, __, ___, size) => besideFinger(finger as number[], size), hideDelay: 300 },
    },
    series: [{
      name,
      type: 'line',
      smooth: true,
      symbol: 'circle',
      symbolSize: 6,
      showAllSymbol: true,
      label: {
        show: true,
        position: isTurned ? 'right' : 'top',
        // The middle of the text stays beside its point, turned or not.
        align: 'center',
        verticalAlign: 'bottom',
        rotate,
        fontSize: 10,
        minMargin: 6,
      },
      labelLayout: { hideOverlap: true },
      areaStyle: { color: fading(isTurned) },
      data: labelled(points, greyLevel),
    }],
  }
}
