/*
 * Turns orders and after-sales cases into what a customer's return pages show, and opens a return
 * when he applies for one. An order first yields the lines of which something can go back, with
 * the price a piece would bring now. An application then names lines by their ids, is checked
 * against those same quantities, and goes to openCase, which fixes the prices and appends the case
 * to the list that the world holds. The views of a case take prices from the case itself, but look
 * up goods and quantities in its order.
 */
import type {
  ApplyReturnOrderVo,
  MemberReturnDetail,
  MemberReturnItem,
  MemberReturnStat,
  ReturnedOrderRecordVo,
  SaveReturnedOrder,
} from '../../../src/records/after-sales/member-return.ts'
import type { AfterSalesState } from '../../../src/records/after-sales/after-sales.ts'
import type { AfterSalesCase } from './after-sales.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { openCase, refundPrice } from './after-sales.ts'
import { afterSales, casesOf } from './after-sales-cases.ts'
import { orderOf } from './after-sales-review.ts'
import { goodsPicture, identityOf } from '../goods/goods.ts'
import { grouped } from '../money.ts'
import { salesmanOf } from '../orders/orderers.ts'
import { lineId } from '../orders/orders.ts'
import { returnableOf } from './returnable.ts'
import { timeText } from '../time.ts'
import { uploadAddress } from '../people/uploads.ts'

/** The customer's pages know fewer states than the salesman's. */
const memberStates: Record<AfterSalesState, MemberReturnStat> = {
  WAIT_APPROVE: 'WAIT_APPROVE',
  WAIT_STOCK_IN: 'WAIT_STOCK_IN',
  WAIT_REFUND: 'WAIT_STOCK_IN',
  REFUND_FAILURE: 'WAIT_STOCK_IN',
  FINISH: 'FINSH',
  CANCEL: 'CANCEL',
  REFUSE: 'REFUSE',
  REFUSE_STOCK_IN: 'REFUSE',
  APPROVE_FAILURE: 'REFUSE',
  SALESMAN_APPROVE_FAILURE: 'REFUSE',
}

/**
 * Several states fold into one, so the mapping can't be turned back: WAIT_REFUND and
 * REFUND_FAILURE both read as WAIT_STOCK_IN.
 */
export const memberState = ({ state }: AfterSalesCase) => memberStates[state]

/**
 * The price is handed in because callers differ: an order's page quotes today's refund price,
 * while a case shows the one it was opened with. The returnable quantity is worked out at each
 * call, so for an old case it tells what is left now.
 */
function goodsOf(world: World, order: Order, place: number, price: number) {
  const line = order.lines[place]!
  const product = world.goods.get(line.productId)!
  const { drugNm, productNm, spec, unit, manufacturer } = identityOf(product)
  return {
    picture: goodsPicture(product),
    drugNm,
    productNm,
    spec,
    unit,
    manufacturer,
    settlePrice: grouped(price),
    quantity: line.quantity,
    sendBatch: line.batch,
    returnableQuantity: returnableOf(world, order, place),
  }
}

/** What a customer has received and may still send back. */
export function returnableOrder(world: World, order: Order): ApplyReturnOrderVo {
  const { orderId, orderNum, created, receiver } = order
  // Places are positions in order.lines, so they are taken before the filter. Filtering the lines
  // first would shift the positions, and ids and prices would then belong to other lines.
  const places = order.lines.map((_, place) => place).filter(place => returnableOf(world, order, place) > 0)
  return {
    orderId,
    orderNum,
    createDate: timeText(created),
    ...receiver,
    orderItemList: places.map(place => ({
      ...goodsOf(world, order, place, refundPrice(casesOf(world, order), order, place, 'RETURNED')),
      id: lineId(order, place),
      productId: order.lines[place]!.productId,
    })),
  }
}

/**
 * All checks come before openCase, so a refused application leaves the list of cases as it was.
 */
export function applyForReturn(world: World, order: Order, application: Partial<SaveReturnedOrder>) {
  const { returnedPurchaseOrderItemSaveVoList: items = [], remark = '', descr = '', fileIdList = [] } = application
  if (!remark) refuse('1', '请输入退货原因')
  if (!fileIdList.length) refuse('1', '请上传凭证')
  // An id that the order doesn't know becomes place -1, which the next check turns down.
  const lines = items.map(({ id, quantity }) =>
    ({ place: order.lines.findIndex((_, place) => lineId(order, place) === id), applied: quantity }))
  // With 5 pieces returnable, 5 passes while 6, 0 and 2.5 don't. The test for a negative place
  // stands first so that returnableOf is not asked about a line that doesn't exist.
  const isWrong = lines.some(({ place, applied }) =>
    place < 0 || !Number.isInteger(applied) || applied < 1 || applied > returnableOf(world, order, place))
  // Lines are measured one by one, so the same line named twice, with 3 pieces each time, would
  // pass where only 5 are left. Hence each place may occur just once.
  if (!lines.length || isWrong || new Set(lines.map(line => line.place)).size < lines.length) refuse('1', '退货数量不正确')
  return openCase(world.of(afterSales), order, {
    kind: 'RETURNED',
    lines,
    freight: 0,
    remarkType: remark,
    remark,
    description: descr,
    pictures: fileIdList.map(uploadAddress),
  })
}

/**
 * A line starts with 0 approved pieces, and that is sent as undefined, so the page gets no number
 * until some are approved.
 */
const itemsOf = (world: World, found: AfterSalesCase): MemberReturnItem[] => found.lines.map(({ place, applied, approved, price }) => {
  const goods = goodsOf(world, orderOf(world, found), place, price)
  return { ...goods, unitPrice: goods.settlePrice, returnOrderQuntity: applied, approvedQuantity: approved || undefined }
})

export const memberReturnRecord = (world: World, found: AfterSalesCase): ReturnedOrderRecordVo => ({
  returnedOrderId: found.caseId,
  returnedOrderNum: found.caseNum,
  returnedOrderStat: memberState(found),
  returnOrderRecordsItemList: itemsOf(world, found),
})

export function memberReturnDetail(world: World, found: AfterSalesCase): MemberReturnDetail {
  const order = orderOf(world, found)
  const { province, city, district, receiverAddr } = order.receiver
  // The first amount covers the goods applied for, the second the case's total. The log runs
  // newest first, and toReversed copies the events, so the case keeps them in the order in which
  // they happened.
  return {
    returnedOrderVo: {
      returnedOrderId: found.caseId,
      returnedOrderNum: found.caseNum,
      returnedOrderStat: memberState(found),
      salesmanName: salesmanOf(world, order)?.salesmanName ?? '',
      salesmanContactTel: world.accounts.find(account => account.salesmanId === order.salesmanId)?.mobile ?? '',
      returnedOrderAmount: grouped(found.appliedGoods),
      refundTotalAmount: grouped(found.total),
      remark: found.remarkType,
      descr: found.description,
      createTime: timeText(found.created),
      province,
      city,
      district,
      receiverAddr,
      filePicture: found.pictures,
    },
    returnProductVos: itemsOf(world, found),
    returnOrderOperationLogVos: found.events.toReversed()
      .map(({ time, what, state }) => ({ operationTime: timeText(time), operationExplains: what, approveStat: memberStates[state] })),
  }
}
