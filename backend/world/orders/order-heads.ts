/*
 * Turns an order into the records that lists show. orderHead makes the part that the list and the
 * detail record have in common, and orderRecord adds products, people and commission for the list.
 * Amounts stay in Fen through the arithmetic and pass through yuan only when they are written into
 * a record. Customers and goods are looked up by id and must exist, while a salesman may be
 * absent.
 */
import type { OrderHead, OrderListProduct, OrderPageVo, SmsTipVo } from '../../../src/records/orders/order-list.ts'
import type { ProcessStatCode } from '../../../src/records/orders/order.ts'
import type { YesNo } from '../../../src/records/app/page.ts'
import type { Order, OrderLine } from './orders.ts'
import type { World } from '../world.ts'
import { goodsPicture, identityOf } from '../goods/goods.ts'
import { groupOf } from '../promotions/group-buys.ts'
import { sum, yuan } from '../money.ts'
import { mayCancelInvoicing, mayClose } from './order-actions.ts'
import { ordererOf, ordererType, salesmanOf } from './orderers.ts'
import { childState, goodsAmount, openPieces, orderAmount, signState } from './orders.ts'
import { isPromoter } from '../people/people.ts'
import { isSpecial, payWayOf } from './payments.ts'
import { commissionOf, settlementNames, settlementState } from '../promoters/commission.ts'
import { mayRefund } from '../after-sales/refunds.ts'
import { timeText } from '../time.ts'

/**
 * SENDING and SEND share one text, so a reader of orderStatus cannot tell a partly sent order from
 * a fully sent one; childState makes that difference.
 */
export const stateNames: Record<ProcessStatCode, string> = {
  UNREVIEWED: '待审核',
  WAIT_APPROVE: '待确认',
  WAIT_PAY: '待付款',
  WAIT_SEND: '待发货',
  SENDING: '待收货',
  SEND: '待收货',
  FINISH: '已完成',
  CANCEL: '已取消',
  CLOSED: '已关闭',
}

/**
 * Goes by truthiness, so callers may pass counts, times or objects: 0 and undefined give 'N', a
 * parcel's signing time gives 'Y'.
 */
export const yesNo = (is: unknown): YesNo => is ? 'Y' : 'N'

/** The first three digits and the last four. */
const masked = (phone: string) => phone.replace(/^(\d{3})\d+(\d{4})$/, '$1****$2')

/** An order that waits for the customer can be sent to him. */
function smsTip({ customers }: World, { buyersId, processStatCode }: Order): SmsTipVo | null {
  // In any other state there is nothing for the customer to do, and the record carries null
  // instead of a tip.
  if (processStatCode !== 'WAIT_APPROVE' && processStatCode !== 'WAIT_PAY') return null
  const { userName, userMobile } = customers.get(buyersId)!
  return {
    sendPhone: userMobile,
    desensitizePhone: masked(userMobile),
    desensitizeName: `${userName[0] ?? ''}**`,
    orderStatus: stateNames[processStatCode],
  }
}

/**
 * Names and pictures come from the goods as they are now, but the price is the one kept in the
 * order's line, so a later price change does not alter old orders.
 */
export function productOf(world: World, line: OrderLine): OrderListProduct {
  const product = world.goods.get(line.productId)!
  const { drugNm, productNm, spec, unit, manufacturer } = identityOf(product)
  return {
    drugNm,
    productNm,
    spec,
    unit,
    manufacturer,
    price: yuan(line.price),
    num: line.quantity,
    picUrl: goodsPicture(product),
    pictIdS: goodsPicture(product),
  }
}

/**
 * One open possibility is enough: closing, cancelling the invoicing or a refund.
 */
export const hasService = (world: World, order: Order) => mayClose(order) || mayCancelInvoicing(order) || mayRefund(world, order)

/** What a promoter earns with the order, and how far he has been paid. */
function commission(world: World, order: Order): Partial<OrderPageVo> {
  // The result is spread into the record, so for other salesmen the commission fields are absent
  // rather than zero.
  if (!isPromoter(salesmanOf(world, order))) return {}
  const state = settlementState(world, order)
  return { serviceChargeSubtotal: yuan(commissionOf(world, order)), settlementState: state, settlementStateName: settlementNames[state] }
}

/**
 * Two lines of the same product with 3 and 5 pieces give a generalSpecification of 1 and a
 * totalNum of 8, because products are counted by distinct id.
 */
export function orderHead(world: World, order: Order): OrderHead {
  const { orderId, orderNum, processStatCode, paymentWayCode, deadline, discount, couponDiscount, lines } = order
  // productTotalAmount is before discounts, orderTotalAmount after them and with freight: goods of
  // 10000, discounts of 1500 and freight of 800 give 10000 and 9300.
  return {
    orderId,
    orderNum,
    buyersNm: world.customers.get(order.buyersId)!.buyersNm,
    createDate: timeText(order.created),
    processStatCode,
    orderStatus: stateNames[processStatCode],
    childState: childState(order),
    signState: signState(order),
    paymentWayCode,
    merchantPayWay: paymentWayCode === 'CASH' ? payWayOf(order) : undefined,
    paymentTime: deadline,
    smsTipVo: smsTip(world, order),
    isSpecial: yesNo(isSpecial(world, order)),
    isPayed: yesNo(order.isPayed),
    isRefund: yesNo(mayRefund(world, order)),
    isCancelDistribution: yesNo(mayCancelInvoicing(order)),
    returnableQuantity: openPieces(order),
    ...groupOf(world, order),
    generalSpecification: new Set(lines.map(line => line.productId)).size,
    totalNum: sum(lines, line => line.quantity),
    productTotalAmount: yuan(goodsAmount(order)),
    discountPrice: discount + couponDiscount ? yuan(discount + couponDiscount) : undefined,
    orderTotalAmount: yuan(orderAmount(order)),
  }
}

export function orderRecord(world: World, order: Order): OrderPageVo {
  const products = order.lines.map(line => productOf(world, line))
  // picture and num describe the order as a whole, so they are filled only when it has exactly one
  // line.
  const single = products.length === 1 ? products[0] : undefined
  const type = ordererType(world, order)
  // isSinglePackage is also 'Y' while there is no parcel yet; SENDING rules it out because more
  // parcels are to follow.
  return {
    ...orderHead(world, order),
    buyersNo: world.customers.get(order.buyersId)!.buyersNo,
    salesmanName: salesmanOf(world, order)?.salesmanName ?? '',
    userNm: ordererOf(world, order).userNm,
    isSalesmanOrder: yesNo(type === 'SALESMAN'),
    isManufacturerSalesmanOrder: yesNo(type === 'MANUFACTURER_SALESMAN'),
    isShowService: yesNo(hasService(world, order)),
    isSinglePackage: yesNo(order.processStatCode !== 'SENDING' && order.parcels.length < 2),
    orderUrgent: order.urgency,
    picture: single?.pictIdS,
    num: single?.num,
    productVoList: products,
    ...commission(world, order),
  }
}
