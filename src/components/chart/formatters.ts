import { round } from '@/core/util/decimal'

export interface ChartItem {
  /** "none" fills a chart without figures. */
  name: string
  data: number
}

/** Scales figures to the highest value of the axis: two digits stay before the point. */
export function divisor(max: number): number {
  const digits = String(Math.trunc(max)).length
  return 10 ** Math.min(Math.max(digits - 2, 0), 7)
}

const units: Record<number, string> = { 1e3: '千', 1e4: '万', 1e5: '十万', 1e6: '百万', 1e7: '千万' }

/** In what the axis counts. */
export const unitOf = (max: number): string => units[divisor(max)] ?? '元'

/** An amount with its unit, which the highest value of the axis decides. */
export function amountWithUnit(amount: number, max: number): string {
  const scale = divisor(max)
  const scaled = round(amount / scale)
  return scale <= 100 || Number(scaled) === 0 ? `${amount}元` : `${scaled}${units[scale]}`
}

/** A label of the money axis. */
export function yAxiosIsMoney(value: number, max?: number): number {
  const scale = max === undefined ? 1 : divisor(max)
  return scale > 100 ? Math.trunc(value / scale) : value
}

const unlessNone = (item: Pick<ChartItem, 'name'>, text: () => string) => item.name === 'none' ? '-' : text()

/** For charts over the months of a year. */
export const tooltipDemo2 = (item: ChartItem, month: string, max: number) =>
  unlessNone(item, () => `${month}月: ${amountWithUnit(item.data, max)}`)

/** A slice has its full name beside the short one of the legend. */
export const ringDemo1 = (item: ChartItem & { detailName: string }) =>
  unlessNone(item, () => `${item.detailName}:${item.data}%`)
