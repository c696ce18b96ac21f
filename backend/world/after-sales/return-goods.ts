/*
 * Decides what a customer can give back in terms of sales documents, not orders. One function
 * checks lines already chosen, the other lists those that can be chosen. Both hold a line to two
 * limits: the pieces on its document and what is returnable of the order's line behind it.
 */
import type { OrderReturnTaskDetailVo, ReturnSalesCondition, ReturnSalesOrderVo } from '../../../src/records/after-sales/return-task.ts'
import type { World } from '../world.ts'
import { lineId } from '../orders/orders.ts'
import { returnableOf } from './returnable.ts'
import { salesLine } from './return-lines.ts'
import { findSalesLine } from './return-tasks.ts'
import { midnight, timeText, within } from '../time.ts'

/** Those lines of which a customer cannot give back so much. Several sales documents may hold pieces of one line of an order. */
export function unreturnable(world: World, lines: OrderReturnTaskDetailVo[], buyersId?: string) {
  // Pieces accepted so far, by order line. With 10 returnable, a line of 6 passes, a next one of 5
  // fails at 11, and a later one of 4 still fits, because failed lines aren't added. The outcome
  // thus depends on the order of the lines.
  const wanted = new Map<string, number>()
  return lines.filter(({ lno, returnNum }) => {
    const sale = findSalesLine(world, lno)
    // The negated comparison also turns down a missing quantity.
    if (!sale || sale.order.buyersId !== buyersId || !(returnNum > 0) || returnNum > sale.sold) return true
    const id = lineId(sale.order, sale.place)
    const pieces = (wanted.get(id) ?? 0) + returnNum
    if (pieces > returnableOf(world, sale.order, sale.place)) return true
    wanted.set(id, pieces)
    return false
  })
}

/** A customer's sales documents of which something can go back, the newest first. */
export function returnableSales(
  world: World,
  { buyersId, startDate, endDate, productNm = '', productCode, salesId }: Partial<ReturnSalesCondition>,
): ReturnSalesOrderVo[] {
  const isThen = startDate || endDate ? within(startDate, endDate) : (time: number) => time >= midnight(29)
  const own = [...world.orders.values()].reverse().filter(order => order.buyersId === buyersId)
  return own
    .flatMap(order => order.salesDocuments
      .filter(document => isThen(document.time) && (!salesId || document.number === salesId.trim()))
      .map(document => ({
        orderNo: document.number,
        salesTime: timeText(document.time),
        detailVoList: order.lines.flatMap((line, place) => {
          const product = world.goods.get(line.productId)!
          // Only the digits of the codes are compared, so separators or letters typed along make
          // no difference.
          const isWanted = product.drugNm.includes(productNm.trim())
            && (!productCode || product.productCode.replace(/\D/g, '') === productCode.replace(/\D/g, ''))
          // A document with 8 pieces offers 5 if only 5 are returnable. Two documents of one line
          // may both offer those 5; unreturnable does the adding up.
          return isWanted && document.quantities[place] && returnableOf(world, order, place) > 0
            ? [salesLine(world, order, place, document, Math.min(document.quantities[place], returnableOf(world, order, place)))]
            : []
        }),
      })))
    .filter(sale => sale.detailVoList.length)
}
