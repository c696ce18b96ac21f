import type { TableColumn } from '@/components/lists/lht-table'
import { formatNumberToUnit } from '@/core/util/money'

/** A share or a growth; where there is none the server sends a mark, or nothing. */
export function percentText(value?: string | number | null): string {
  const text = String(value ?? '') || '-'
  return Number.isNaN(Number(text)) ? text : `${text}%`
}

/** A count has no decimals, however it was sent. */
const countText = (value: string | number) => formatNumberToUnit(String(value))

const figure = (label: string, props: string, format?: TableColumn['format']): TableColumn => ({ label, props, format, labelRight: true })

/** The figures that the tables of the sales report are made of. */
export const amount = figure('销售金额', 'orderAmount', formatNumberToUnit)
export const quantity = figure('销售数量', 'orderNum', countText)
export const share = figure('占比', 'proportion', percentText)
export const buyers = figure('客户数量', 'buyersCount')
export const orders = figure('订单数量', 'orderNum')
export const products = figure('品种数量', 'productCount')
