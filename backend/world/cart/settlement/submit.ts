/*
 * Turns the selected lines into one order, or two when special drugs have to go apart, and empties
 * the cart of them. A single settlement bill serves the readiness check, the making of the orders
 * and the clearing of the cart, so all three speak of the same lines and amounts. Any refusal
 * comes before the first order is placed. The request and its order are then kept in the cart to
 * answer a repetition.
 */
import type { OrderSaveVo } from '../../../../src/records/cart/settlement.ts'
import type { Order } from '../../orders/orders.ts'
import type { Wanted } from '../../orders/place-order.ts'
import type { Bill } from '../bill/bill.ts'
import type { Basket } from '../carts.ts'
import type { Entry } from '../bill/entries.ts'
import { refuse } from '../../../answer.ts'
import { sum } from '../../money.ts'
import { orderTypes } from '../../orders/order-types.ts'
import { counts } from '../../orders/orders.ts'
import { checkOrder, placeOrder } from '../../orders/place-order.ts'
import { remove } from '../changes/edits.ts'
import { checkSettlement } from './checks.ts'
import { totalOf } from '../bill/entries.ts'
import { giftLines, orderLines } from './order-lines.ts'
import { addressOf } from './settlement.ts'
import { ordersOf } from './split.ts'
import { chosenWay, freightOf, settlementBill } from './terms.ts'

function assertReady(basket: Basket, bill: Bill, { outOfStockSubmitType }: Partial<OrderSaveVo>) {
  // The check also notes what it has told. If too few pieces at an activity price are the only
  // reason, this refusal counts as telling the salesman, and the next attempt passes.
  const { isCheckSettlement, normalShoppingCartSkuMap = {} } = checkSettlement(basket, bill)
  // Holds only if stock is the sole reason: with a second one, the joined keys would read
  // "SKU_LIMIT,ACTIVE_STOCK".
  const isOnlyShort = outOfStockSubmitType && Object.keys(normalShoppingCartSkuMap).join() === 'SKU_LIMIT'
  if (isCheckSettlement !== 'Y' && !isOnlyShort) refuse('1', '部分商品的库存或活动已变化，请返回购物车确认')
  if (bill.freight && !bill.freight.fullStart) refuse('1', '订单未达到起送条件')
  // wantedOrders takes the payment way and the address for granted, so both must be settled here.
  // Having no address at all is refused like an expired one.
  if (!chosenWay(basket)) refuse('1', '客户无可用支付方式,请联系管理员配置')
  if (addressOf(basket.customer, basket)?.isCheck !== 'Y') refuse('1', '该地址已过期暂不支持下单，请选择其他地址')
}

function wantedOrders(basket: Basket, bill: Bill, salesmanId: string, wish: Partial<OrderSaveVo>): Wanted[] {
  const { customer, cart: { ipNum, pickedUpBy } } = basket
  const { receiverName, receiverMobile, province, city, district, receiverAddr } = addressOf(customer, basket)!
  // Adds up what one stage takes off the entries: from their totals to the reduced amounts for
  // activities, from those to the nets for coupons. A line of 300.00 reduced to 290.00 adds 1000
  // fen to the discount.
  const taken = (entries: Entry[], from: (entry: Entry) => number, to: Map<Entry, number>) =>
    sum(entries, entry => from(entry) - to.get(entry)!)
  // The first order carries the gifts, the freight and the chosen payment way. A second one exists
  // only for special drugs and goes by transfer without freight, so nothing is charged or given
  // twice.
  return ordersOf(basket, bill).map((entries, index): Wanted => ({
    customer,
    salesmanId,
    proxy: customer.proxies.find(proxy => proxy.ipNum === ipNum),
    lines: [...orderLines(entries, bill, wish.orderProductList ?? []), ...index ? [] : giftLines(bill)],
    paymentWayCode: index ? 'CORPORATE_PAYMENT' : chosenWay(basket)!.paymentWayCode,
    freight: index ? 0 : freightOf(bill),
    discount: taken(entries, totalOf, bill.reduced),
    couponDiscount: taken(entries, entry => bill.reduced.get(entry)!, bill.nets),
    receiver: { receiverName, receiverMobile, province, city, district, receiverAddr },
    carrier: pickedUpBy
      ? { carrierMode: 'SELF_PICKUP', selfPickupType: 'PROXY', selfPickupName: pickedUpBy.name, selfPickupIdentityCard: pickedUpBy.ipNum }
      : undefined,
    urgency: wish.orderUrgent,
    orderTypeName: orderTypes.find(type => type.orgOrderTypeRelId === wish.orgOrderTypeRelId)?.orderTypeName,
    remark: wish.remark?.slice(0, 200),
    saleRemark: wish.saleRemark?.slice(0, 200),
    waits: wish.outOfStockSubmitType,
  }))
}

/**
 * Orders what is selected and gives the order that is to be paid. An order whose answer got lost may be sent again: as long
 * as nothing new has been selected, the same request gives the same order.
 */
export function submit(basket: Basket, salesmanId: string, wish: Partial<OrderSaveVo>): Order {
  const { world, cart } = basket
  const request = JSON.stringify(wish)
  const bill = settlementBill(basket)
  // Tested before assertReady, which would refuse a cart with nothing selected. The texts must
  // match exactly, so a changed remark is a new request.
  if (!bill.nets.size && cart.last?.request === request && counts(cart.last.order)) return cart.last.order

  assertReady(basket, bill, wish)
  const wanted = wantedOrders(basket, bill, salesmanId, wish)
  // All are checked before any is placed; otherwise a refusal of the second would leave the first
  // behind.
  for (const order of wanted) checkOrder(world, order)
  const order = wanted.map(order => placeOrder(world, order))[0]!
  // Ties the used coupons to the order that is returned, also when there are two.
  for (const { applied } of [bill.goodsCoupon, bill.platformCoupon]) if (applied) applied.held.orderId = order.orderId

  // Goes by the bill, so lines that were not part of it stay in the cart.
  remove(basket, [...bill.nets.keys()].map(entry => entry.line.itemKey))
  // Coupons and pickup hold for one order only, while the chosen address and payment way stay for
  // the next.
  Object.assign(cart, {
    goodsCoupon: undefined,
    platformCoupon: undefined,
    pickedUpBy: undefined,
    last: { request, order },
  })
  return order
}
