import type { ReviewedCase } from './reviewed-case'
import type { AfterSalesState, ReturnProductVo, ReviewVo } from '@/records/after-sales/after-sales'
import { $parseFloat } from '@/core/util/amount'
import { addCalc, round, worthOf } from '@/core/util/decimal'
import { cutToGrid } from '@/core/util/quantity-grid'

/** What the salesman has changed and not yet sent. It stays when the case is loaded again. */
export interface Adjustments {
  /** By the id of the line. */
  quantities: Record<string, number>
  freight?: number
}

/** Never more than was applied for. */
export const approvedOf = ({ returnedOrderItemId, returnOrderQuntity }: ReturnProductVo, { quantities }: Adjustments) =>
  Math.min(quantities[returnedOrderItemId] ?? returnOrderQuntity, returnOrderQuntity)

export const freightOf = ({ head }: ReviewedCase, { freight }: Adjustments): string | number =>
  freight === undefined ? head.returnFreightAmount || 0 : Math.min(freight, $parseFloat(head.returnFreightAmount))

/** Something else is given back than was applied for. */
export const isAdjusted = (afterSale: ReviewedCase, changes: Adjustments): boolean =>
  afterSale.lines.some(line => approvedOf(line, changes) !== line.returnOrderQuntity)
  || $parseFloat(freightOf(afterSale, changes)) !== $parseFloat(afterSale.head.returnFreightAmount)

/** The server's total until something is changed; the goods never bring more than was applied for. */
export function refundTotal(afterSale: ReviewedCase, changes: Adjustments): string | number {
  const { head, lines } = afterSale
  if (changes.freight === undefined && !Object.keys(changes.quantities).length)
    return head.refundTotalAmount || 0
  const applied = $parseFloat(head.returnedOrderAmount)
  const isUnchanged = lines.every(line => approvedOf(line, changes) === line.returnOrderQuntity)
  const goods = lines.map(line => worthOf(line.unitPrice, approvedOf(line, changes))).reduce(addCalc, 0)
  return addCalc(round(isUnchanged ? applied : Math.min(goods, applied)), round($parseFloat(freightOf(afterSale, changes))))
}

/** What a typed freight means, and whether it was above what may be returned. */
export function typedFreight(text: string, most: string) {
  const wanted = Number(round(Number.parseFloat(text.replace(/[^\d.]/g, '')) || 0))
  const max = $parseFloat(most)
  return { freight: Math.min(wanted, max), max, isAbove: wanted > max }
}

export const packOf = ({ packCoefficient }: ReturnProductVo) => Number(packCoefficient) || 1

/** The whole packs in a typed quantity; one at least, unless less was applied for. */
export function typedQuantity(text: string | number, line: ReturnProductVo): number {
  const wanted = $parseFloat(text) || 0
  const pack = packOf(line)
  const most = line.returnOrderQuntity
  return wanted > most ? most : wanted < pack ? Math.min(pack, most) : cutToGrid(wanted, { own: pack })
}

/** One pack more or less, or why not. */
export function moved(quantity: number, direction: 'up' | 'down', line: ReturnProductVo): { quantity: number, notice?: string } {
  const pack = packOf(line)
  const next = addCalc(quantity, direction === 'up' ? pack : -pack)
  if (direction === 'up' ? next > line.returnOrderQuntity : next < pack)
    return { quantity, notice: direction === 'up' ? '已是最大值！' : '已是最小值！' }
  return { quantity: next }
}

/** Where a case may be once it has been approved, for it goes on by itself. */
export const approvedStates: AfterSalesState[] = [
  'WAIT_STOCK_IN',
  'REFUSE_STOCK_IN',
  'WAIT_REFUND',
  'APPROVE_FAILURE',
  'REFUND_FAILURE',
  'FINISH',
]

/** A reason refuses the case; without one it is approved. */
export function reviewOf(afterSale: ReviewedCase, changes: Adjustments, returnReason?: string): ReviewVo {
  const { type, head, lines } = afterSale
  const isReturn = type === 'RETURNED'
  const common = {
    returnedOrderId: head.returnedOrderId,
    type,
    refundCheckApprovedQuantityList: lines.map(line => ({
      approvedQuantity: approvedOf(line, changes),
      refundOrderItemId: line.returnedOrderItemId,
      orderItemId: line.orderItemId,
    })),
  }
  return returnReason
    ? { ...common, returnedOrderStat: isReturn ? 'REFUSE' : 'SALESMAN_APPROVE_FAILURE', returnReason }
    : {
        ...common,
        returnedOrderStat: isReturn ? 'WAIT_STOCK_IN' : 'WAIT_REFUND',
        refundTotalAmount: refundTotal(afterSale, changes),
        refundFreightAmount: freightOf(afterSale, changes),
      }
}
