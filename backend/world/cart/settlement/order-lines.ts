import type { OrderProductRemarkVo } from '../../../../src/records/cart/settlement.ts'
import type { WantedLine } from '../../orders/place-order.ts'
import type { Bill } from '../bill/bill.ts'
import type { Entry } from '../bill/entries.ts'
import { byPrice } from '../bill/prices.ts'

/** The lines of an order. A remark on the goods of a set meal names both, all others the line alone. */
export const orderLines = (entries: Entry[], remarks: Partial<OrderProductRemarkVo>[]): WantedLine[] =>
  entries.flatMap(({ line, parts, promotion }) => parts.flatMap(part => byPrice(part).map((pieces, place): WantedLine => {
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
    }
  })))

export const giftLines = ({ reductions }: Bill): WantedLine[] =>
  reductions.flatMap(({ activity, gifts }) =>
    gifts.map(gift => ({ ...gift, price: 0, kind: 'APPOINT_PRESENT' as const, activityId: activity.activityId })))
