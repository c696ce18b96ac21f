/*
 * Puts together the log of an order from what is stored about it: its events, sales documents,
 * parcels, after-sales cases and shortages. Invoicing and sending are not kept as events but
 * derived from the documents and parcels, so recording them as events too would show them twice.
 * orderLog covers the whole order, lineLog narrows the same sources to one line by its place, and
 * distributionInformation breaks the invoiced pieces of each line down by lot.
 */
import type {
  DetailLogVo,
  DistributionInformationVo,
  OrderItemLogVo,
  OrderLogisticsVo,
  OrderLogVo,
} from '../../../src/records/orders/order-log.ts'
import type { AfterSalesType } from '../../../src/records/after-sales/after-sales.ts'
import type { Order, OrderEvent, SalesDocument } from './orders.ts'
import type { World } from '../world.ts'
import { casesOf } from '../after-sales/after-sales-cases.ts'
import { sum, yuan } from '../money.ts'
import { lotsIn } from './lots.ts'
import { yesNo } from './order-heads.ts'
import { ordererOf } from './orderers.ts'
import { invoicedOf, sentOf } from './orders.ts'
import { shortagesOf } from './out-of-stock.ts'
import { dateText, timeText } from '../time.ts'

/**
 * With quantities of 4, 0 and 6, specificationNum is 2 and productNum is 10; asked for place 2,
 * productNum is 6 while specificationNum stays 2. Parcels do not name their document, so the state
 * goes by time. The comparison must include equality, because ship gives a document and its parcel
 * the same time.
 */
const salesDocument = ({ parcels }: Order, { number, time, quantities }: SalesDocument, place?: number): OrderLogisticsVo => ({
  saleOrderNo: number,
  specificationNum: quantities.filter(Boolean).length,
  productNum: place === undefined ? sum(quantities, pieces => pieces) : quantities[place]!,
  logisticsState: parcels.some(parcel => parcel.sent >= time) ? '已发货' : '等待拣货',
})

/**
 * Each kind other than REFUND is treated as a RETURN. The const assertion keeps the literal types
 * that the log records ask for.
 */
const linkTo = (kind: AfterSalesType, id: string) => ({ kind: kind === 'REFUND' ? 'REFUND' : 'RETURN', id } as const)

/** What has happened to an order, the newest first. */
function history(world: World, order: Order): OrderEvent[] {
  // A new array, so that the sorting below does not reorder order.events. Its sequence also
  // decides between entries of the same time.
  const events: OrderEvent[] = [
    { time: order.created, what: '订单已提交', who: ordererOf(world, order).userNm },
    ...order.events,
    ...order.salesDocuments.map(({ time, number }) =>
      ({ time, what: '订单已开票，生成销售单', who: '开票员', about: { kind: 'DISTRIBUTION', id: number } as const })),
    ...order.parcels.map(({ sent }, index) => ({ time: sent, what: `第${index + 1}个包裹已发货`, who: '仓库' })),
    ...order.parcels.flatMap(({ signed }, index) => signed ? [{ time: signed, what: `客户已收到第${index + 1}个包裹`, who: '客户' }] : []),
    ...casesOf(world, order).map(({ created, kind, caseId }) =>
      ({ time: created, what: kind === 'REFUND' ? '已申请退款' : '已申请退货', who: ordererOf(world, order).userNm, about: linkTo(kind, caseId) })),
    ...shortagesOf(world, order).map(({ created, shortageId }) =>
      ({ time: created, what: '商品库存不足，已转缺货', who: '系统', about: { kind: 'OUT_OF_STOCK', id: shortageId } as const })),
  ]
  // Sorting upwards and then reversing also turns entries of equal time around. When ship invoices
  // and sends at one moment, the parcel therefore stands above its sales document; a plain
  // downward sort would put it below.
  return events.sort((one, other) => one.time - other.time).reverse()
}

/**
 * An entry can be jumped to only when its event has about, which supplies both dataType and
 * objectId.
 */
export const orderLog = (world: World, order: Order): OrderLogVo => ({
  orderOperationLogVo: history(world, order).map(({ time, what, who, about }) => ({
    operationExplainString: what,
    operationTime: timeText(time),
    operationManNm: who,
    dataType: about?.kind,
    isJump: yesNo(about),
    objectId: about?.id,
  })),
  logisticsVos: order.salesDocuments.map(document => salesDocument(order, document)),
})

/** What has been done about one line. */
export function lineLog(world: World, order: Order, place: number): OrderItemLogVo {
  const { unit } = world.goods.get(order.lines[place]!.productId)!
  // Documents with no pieces of this line are left out here, both for the log entries and for
  // logisticsVos below.
  const documents = order.salesDocuments.filter(document => document.quantities[place])
  const invoiced = documents.map(({ number, time, quantities }): DetailLogVo => ({
    logContent: `已开票${quantities[place]}${unit}`,
    operationType: 'DISTRIBUTION',
    isJump: 'Y',
    objectId: number,
    operator: '开票员',
    createTime: timeText(time),
  }))
  // Parcels have no record to open, so these entries carry neither operationType nor objectId.
  const sent = order.parcels.filter(parcel => parcel.quantities[place]).map((parcel): DetailLogVo => ({
    logContent: `已发货${parcel.quantities[place]}${unit}`,
    isJump: 'N',
    operator: '仓库',
    createTime: timeText(parcel.sent),
  }))
  // A case may cover several lines; only its entries for this place count, each with the quantity
  // applied for.
  const cases = casesOf(world, order).flatMap(({ kind, caseId, created, lines }) => lines
    .filter(line => line.place === place)
    .map((line): DetailLogVo => {
      const link = linkTo(kind, caseId)
      return {
        logContent: `申请${kind === 'REFUND' ? '退款' : '退货'}${line.applied}${unit}`,
        operationType: link.kind,
        isJump: 'Y',
        objectId: caseId,
        operator: ordererOf(world, order).userNm,
        createTime: timeText(created),
      }
    }))
  const missing = shortagesOf(world, order)
    .filter(shortage => shortage.place === place)
    .map(({ created, quantity, shortageId }): DetailLogVo => ({
      logContent: `${quantity}${unit}库存不足，已转缺货`,
      operationType: 'OUT_OF_STOCK',
      isJump: 'Y',
      objectId: shortageId,
      operator: '系统',
      createTime: timeText(created),
    }))
  // The times are compared as text, which gives the newest first only as long as timeText writes
  // larger units before smaller ones, at fixed width.
  return {
    detailLogVos: [...invoiced, ...sent, ...cases, ...missing].sort((one, other) => other.createTime.localeCompare(one.createTime)),
    logisticsVos: documents.map(document => salesDocument(order, document, place)),
  }
}

/**
 * The outer distributionNum is all that has been invoiced of the line, the inner one the pieces of
 * a single lot in a single document. A line that no document covers yet gets an empty list, and
 * expDate stays empty when no lot is known.
 */
export const distributionInformation = (world: World, order: Order): DistributionInformationVo[] => order.lines.map((line, place) => {
  const { drugNm, spec, unit, manufacturer, approvalNumber } = world.goods.get(line.productId)!
  return {
    productNm: drugNm,
    originalUnitPrice: yuan(line.price),
    spec,
    unit,
    num: line.quantity,
    manufacturer,
    distributionNum: invoicedOf(order, place),
    actualOutboundQuantity: sentOf(order, place),
    isOutOfStock: yesNo(line.missing),
    distributionItemVoList: order.salesDocuments.flatMap(document =>
      lotsIn(world, order, place, document).map(({ batch, lot, quantity }) => ({
        createTime: timeText(document.time),
        distributionNum: quantity,
        batch,
        expDate: lot && dateText(lot.expires),
        approvalNumber: approvalNumber || undefined,
      }))),
  }
})
