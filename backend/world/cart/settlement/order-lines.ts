import type { OrderProductRemarkVo } from '../../../../src/records/cart/settlement.ts'
import type { WantedLine } from '../../orders/place-order.ts'
import type { Bill } from '../bill/bill.ts'
import type { Entry, Part } from '../bill/entries.ts'

/** Pieces at an activity's price and those beyond it are lines of their own, and only the first count as sold in the activity. */
function partLines({ promotion, deal, line }: Entry, { product, lot, type, pieces, price, ordinary }: Part): WantedLine[] {
  const common = { productId: product.productId, batch: lot.batch, batchId: lot.batchId, kind: line.type === 'GOODS' ? type : line.type }
  if (!deal || type === 'APPOINT_PRESENT')
    return [{
      ...common,
      quantity: pieces,
      price: price.total / pieces,
      activityId: type === 'APPOINT_PRESENT' ? undefined : promotion?.activityId,
    }]
  return [
    { ...common, quantity: price.special, price: deal.price, activityId: deal.activity.activityId },
    { ...common, quantity: pieces - price.special, price: ordinary },
  ].filter(entry => entry.quantity > 0)
}

/** The lines of an order. A remark on the goods of a set meal names both, all others the line alone. */
export const orderLines = (entries: Entry[], remarks: Partial<OrderProductRemarkVo>[]): WantedLine[] =>
  entries.flatMap((entry) => {
    const { line } = entry
    return entry.parts.flatMap((part) => {
      const inMeal = line.type !== 'GOODS' && line.type !== 'ADDITIONAL'
      const key = line.type === 'ADDITIONAL' ? `${line.itemKey}|${part.key}` : inMeal ? line.itemKey : part.key
      const remark = remarks.find(entry => entry.itemKey === key && (entry.detailItemKey || '') === (inMeal ? part.key : ''))?.productRemark
      return partLines(entry, part).map(wanted => ({ ...wanted, remark: remark?.slice(0, 200) || undefined }))
    })
  })

export const giftLines = ({ reductions }: Bill): WantedLine[] =>
  reductions.flatMap(({ activity, step }) =>
    (step?.gifts ?? []).map(gift => ({ ...gift, price: 0, kind: 'APPOINT_PRESENT' as const, activityId: activity.activityId })))
