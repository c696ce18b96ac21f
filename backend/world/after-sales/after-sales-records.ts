/*
 * Turns an after-sales case into the records that the app shows, a short one for lists and a
 * detailed one. Both first take the case as it stands now, then read the order, its goods and its
 * salesman from the world, and write money and times as text. The detail has two shapes, one for
 * refunds and one for returns, which carry much the same values under different field names.
 * Nothing in the world is changed.
 */
import type {
  AfterSalesCondition,
  AfterSalesDetail,
  AfterSalesState,
  ReturnsAndRefundsVo,
} from '../../../src/records/after-sales/after-sales.ts'
import type { AfterSalesCase } from './after-sales.ts'
import type { World } from '../world.ts'
import { asItStands, caseLineId, mayRevoke, orderOf } from './after-sales-review.ts'
import { goodsPicture } from '../goods/goods.ts'
import { grouped } from '../money.ts'
import { yesNo } from '../orders/order-heads.ts'
import { salesmanOf } from '../orders/orderers.ts'
import { lineId } from '../orders/orders.ts'
import { paymentWayNames } from '../orders/payment-ways.ts'
import { isPromoter } from '../people/people.ts'
import { timeText } from '../time.ts'

/**
 * Approved cases that still wait for the goods or the money. A failed refund belongs here because
 * it can be started again.
 */
const underway: AfterSalesState[] = ['WAIT_STOCK_IN', 'WAIT_REFUND', 'REFUND_FAILURE']

/**
 * Whatever is neither waiting for approval nor underway counts as a record, so finished, refused
 * and cancelled cases share that tab, and a new state would land there too.
 */
export const tabOf = ({ state }: AfterSalesCase): AfterSalesCondition['returnedOrderStat'] =>
  state === 'WAIT_APPROVE' ? 'waitApprove' : underway.includes(state) ? 'processing' : 'record'

/** The goods of a case, as every record of it tells them. */
function goodsOf(world: World, found: AfterSalesCase) {
  // Lines of a case hold no goods of their own: place is the index of the order's line, which
  // leads to the product. The price, however, is that of the case.
  const order = orderOf(world, found)
  return found.lines.map(({ place, applied, approved, price }) => {
    const line = order.lines[place]!
    const product = world.goods.get(line.productId)!
    const { drugNm, spec, unit, manufacturer, minBuyMultiple } = product
    // The id ends in the place plus one, so the first line of the order gets "-1". Approval finds
    // its quantities by this same id.
    return {
      id: caseLineId(found, place),
      orderItemId: lineId(order, place),
      drugNm,
      spec,
      unit,
      manufacturer,
      batch: line.batch,
      picture: goodsPicture(product),
      price: grouped(price),
      packCoefficient: minBuyMultiple,
      applied,
      approved,
    }
  })
}

export function afterSalesRecord(world: World, entry: AfterSalesCase): ReturnsAndRefundsVo {
  // For a refund awaiting its decision this is a copy with the current prices and freight; other
  // cases come back as they are. Everything below has to read this one and not the entry, or lines
  // and totals would not agree.
  const found = asItStands(world, entry)
  const order = orderOf(world, found)
  return {
    returnsAndRefundsId: found.caseId,
    returnsAndRefundsNum: found.caseNum,
    type: found.kind,
    state: found.state,
    shType: found.kind,
    buyersNm: world.customers.get(order.buyersId)!.buyersNm,
    refundTotalAmount: grouped(found.total),
    isOtherOrder: yesNo(isPromoter(salesmanOf(world, order))),
    returnOrderRecordsItemList: goodsOf(world, found)
      .map(({ drugNm, spec, unit, manufacturer, batch, picture, price, applied, approved }) => ({
        drugNm,
        spec,
        unit,
        manufacturer,
        sendBatch: batch,
        settlePrice: price,
        returnOrderQuntity: applied,
        approvedQuantity: approved,
        picture,
      })),
  }
}

export function afterSalesDetail(world: World, entry: AfterSalesCase): AfterSalesDetail {
  const found = asItStands(world, entry)
  const order = orderOf(world, found)
  const salesman = salesmanOf(world, order)
  // The goods as applied for. The total follows the approved pieces once the case is approved: of
  // 100 yuan applied for, 60 approved with 5 yuan of freight make a total of 65, while this amount
  // remains 100.
  const amount = grouped(found.appliedGoods)
  // Fields that both shapes name alike. Without an account for the salesman the telephone number
  // is empty.
  const head = {
    refundTotalAmount: grouped(found.total),
    buyersAmount: grouped(found.appliedGoods + found.appliedFreight),
    salesmanContactTel: world.accounts.find(account => account.salesmanId === order.salesmanId)?.mobile ?? '',
    paymentWayName: paymentWayNames[order.paymentWayCode],
    remarkType: found.remarkType,
    createTime: timeText(found.created),
    isCancelRefund: yesNo(mayRevoke(found)),
    refundStat: found.state,
    refundOrderId: found.caseId,
  }
  // Takes out the values that refunds and returns call by different names; the rest of the line is
  // passed on unchanged. The returnable quantity is what was applied for.
  const goods = goodsOf(world, found).map(({ id, applied, approved, price, ...line }) =>
    ({ id, applied, price, line: { ...line, returnableQuantity: applied, approvedQuantity: approved } }))
  // The newest event comes first. The list is reversed as a copy, so the case keeps its own order.
  const events = found.events.toReversed()
    .map(({ time, what }) => ({ what, times: { operationTime: timeText(time), operationTimeDetail: timeText(time) } }))
  // The two shapes differ in small ways that are easily mixed up, such as operationExplain here
  // and operationExplains below.
  if (found.kind === 'REFUND') {
    return {
      refundOrderItemInfoVo: {
        ...head,
        refundOrderNum: found.caseNum,
        freightAmount: grouped(found.freight),
        refundAmount: amount,
        salesManName: salesman?.salesmanName ?? '',
        refundRemark: found.remark,
        refundDesc: found.description,
      },
      refundOrderItemDetailVoList: goods.map(({ id, applied, price, line }) =>
        ({ ...line, refundOrderItemId: id, settlePrice: price, returnedQuantity: applied })),
      refundOrderOperationLogVoList: events.map(({ what, times }) => ({ ...times, operationExplain: what })),
    }
  }
  // Only a return tells an address, which is the receiver's of the order, joined without spaces.
  const { province, city, district, receiverAddr } = order.receiver
  return {
    returnedOrderVo: {
      ...head,
      returnedOrderId: found.caseId,
      returnedOrderNum: found.caseNum,
      returnedOrderStat: found.state,
      returnFreightAmount: grouped(found.freight),
      returnedOrderAmount: amount,
      salesmanName: salesman?.salesmanName ?? '',
      remark: found.remark,
      descr: found.description,
      receiverAddr: `${province}${city}${district}${receiverAddr}`,
      filePicture: found.pictures,
    },
    returnProductVos: goods.map(({ id, applied, price, line }) =>
      ({ ...line, returnedOrderItemId: id, unitPrice: price, returnOrderQuntity: applied })),
    returnOrderOperationLogVos: events.map(({ what, times }) => ({ ...times, operationExplains: what })),
  }
}
