import type { ReturnSalesCondition, ReturnSalesOrderVo } from '../../../src/records/after-sales/return-task.ts'
import type { World } from '../world.ts'
import { returnableOf } from './returnable.ts'
import { salesLine } from './return-lines.ts'
import { findSalesLine } from './return-tasks.ts'
import { midnight, timeText, within } from '../time.ts'

/** How many pieces of a sales line its customer can give back; nobody else can any. */
export function returnableOfSale(world: World, lno: string, buyersId?: string) {
  const found = findSalesLine(world, lno)
  return found && found.order.buyersId === buyersId ? Math.min(found.sold, returnableOf(world, found.order, found.place)) : 0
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
          const isWanted = product.drugNm.includes(productNm.trim())
            && (!productCode || product.productCode.replace(/\D/g, '') === productCode.replace(/\D/g, ''))
          return isWanted && document.quantities[place] && returnableOf(world, order, place) > 0
            ? [salesLine(world, order, place, document, Math.min(document.quantities[place], returnableOf(world, order, place)))]
            : []
        }),
      })))
    .filter(sale => sale.detailVoList.length)
}
