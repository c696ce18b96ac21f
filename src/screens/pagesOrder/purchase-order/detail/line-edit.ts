import type { PurchaseOrderItemVo } from '@/records/purchases/purchase-line'
import { $parseFloat, withoutCommas } from '@/core/util/amount'
import { addCalc, rideCalc, round, subtractCalc } from '@/core/util/decimal'
import { isOnGrid } from '@/core/util/quantity-grid'

/** What can be changed of a line, as it stands in the fields. */
export interface LineEdit {
  price: string
  quantity: number | string
  remark: string
}

type Line = Pick<PurchaseOrderItemVo, 'quantity' | 'originalUnitPrice'>

export const editOf = ({ originalUnitPrice, quantity, remark }: PurchaseOrderItemVo): LineEdit =>
  ({ price: withoutCommas(originalUnitPrice), quantity, remark: remark ?? '' })

const costOf = ({ quantity, originalUnitPrice }: Line) => rideCalc(quantity, originalUnitPrice)

/** The line with what was changed of it, and what it costs then. Its price is written as the server writes the others. */
export function editedLine(line: PurchaseOrderItemVo, { price, quantity, remark }: LineEdit): PurchaseOrderItemVo {
  const changed = { ...line, originalUnitPrice: round(Number(price)), quantity: Number(quantity), remark }
  return { ...changed, originalTotalPrice: round(costOf(changed)) }
}

/** What the price field makes of a text that goes too far. */
export function limitedPrice(text: string): string {
  const price = Number(text)
  if (price > 999999)
    return '999999'
  if (price < 0)
    return '0'
  return /\.\d{5,}$/.test(text) ? String(Number(round(price, 4))) : text
}

/** One multiple more or less, as long as something is left. */
export function steppedQuantity(quantity: number | string, direction: 'up' | 'down', multiple: number): number {
  const next = direction === 'up' ? addCalc(quantity, multiple) : subtractCalc(quantity, multiple)
  return next > 0 ? next : Number(quantity)
}

/** Why a line cannot stay as it was entered. */
export function editFault({ price, quantity }: Pick<LineEdit, 'price' | 'quantity'>, multiple: number): string | undefined {
  if (!(Number(price) > 0))
    return '商品价格必须大于0'
  if (/\.\d{3,}$/.test(price))
    return '商品价格请保持两位小数'
  if (!(Number(quantity) > 0))
    return '商品数量必须大于0'
  return isOnGrid(Number(quantity), { own: multiple }) ? undefined : '商品数量必须为商品最小购买倍数的倍数'
}

export const goodsTotal = (lines: Line[]) => round(lines.map(costOf).reduce(addCalc, 0))

/** What the customer has to pay for the lines and their transport. */
export const payable = (lines: Line[], freight: string) => round(addCalc(goodsTotal(lines), $parseFloat(freight) || 0))
