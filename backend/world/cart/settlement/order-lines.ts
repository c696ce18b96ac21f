import type { OrderProductRemarkVo } from '../../../../src/records/cart/settlement.ts'
import type { WantedLine } from '../../orders/place-order.ts'
import type { Bill } from '../bill/bill.ts'
import type { Entry } from '../bill/entries.ts'
import { byPrice, shares } from '../bill/prices.ts'

/** A remark on the goods of a set meal names both, all others the line alone. */
const linesOf = ({ line, parts, promotion }: Entry, remarks: Partial<OrderProductRemarkVo>[]) =>
  parts.flatMap(part => byPrice(part).map((pieces, place) => {
    const { product, lot, type } = part
    const inMeal = line.type !== 'GOODS' && line.type !== 'ADDITIONAL'
    const key = line.type === 'ADDITIONAL' ? `${line.itemKey}|${part.key}` : inMeal ? line.itemKey : pieces.key
    const remark = remarks.find(entry => entry.itemKey === key && (entry.detailItemKey || '') === (inMeal ? part.key : ''))?.productRemark
    return {
      productId: product.productId,
      batch: lot.batch,
      batchId: lot.batchId,
      kind: line.type === 'GOODS' ? type : line.type,
      quantity: pieces.pieces,
      price: pieces.price.unit,
      // Pieces beyond those at its price don't count as sold in the activity.
      activityId: place || type === 'APPOINT_PRESENT' ? undefined : promotion?.activityId,
      remark: remark?.slice(0, 200) || undefined,
    } satisfies WantedLine
  }))

/** The lines of an order. Discounts that hold for some goods only stay with them. */
export const orderLines = (entries: Entry[], { nets }: Bill, remarks: Partial<OrderProductRemarkVo>[]): WantedLine[] =>
  entries.flatMap((entry) => {
    const lines = linesOf(entry, remarks)
    const paid = shares(nets.get(entry)!, lines.map(line => line.price * line.quantity))
    return lines.map((line, index) => ({ ...line, paid: paid[index] }))
  })

export const giftLines = ({ reductions }: Bill): WantedLine[] =>
  reductions.flatMap(({ activity, gifts }) =>
    gifts.map(gift => ({ ...gift, price: 0, paid: 0, kind: 'APPOINT_PRESENT' as const, activityId: activity.activityId })))
