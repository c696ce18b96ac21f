import { priceText } from '@/core/util/money'
import { rpx } from '@/platform/screen'

export interface TableColumn {
  label: string
  /** As CSS or in rpx; columns without one share what the others leave. */
  width?: string
  /** The field that it shows, "index" for the row's number; also the name of the slot that draws its cells. */
  props: string
  labelLeft?: boolean
  labelRight?: boolean
  /** How a value that is there reads. */
  format?: (value: string | number) => string
  /** "￥" before the value. */
  price?: boolean
  /** A field whose text follows the value. */
  unit?: string
}

export function columnStyle({ width, labelLeft, labelRight }: TableColumn) {
  const fixed = width?.endsWith('rpx') ? rpx(Number.parseFloat(width)) : width
  return { flex: fixed ? `0 0 ${fixed}` : '1 1 0', textAlign: labelLeft ? 'left' : labelRight ? 'right' : 'center' } as const
}

export function cellText(row: object, { props, format = String, price, unit }: TableColumn): string {
  const fields = row as Record<string, string | number | null | undefined>
  const sent = fields[props] ?? ''
  const value = sent === '' ? '' : format(sent)
  return `${price ? priceText(value, { sign: '￥' }) : value}${unit ? fields[unit] ?? '' : ''}`
}
