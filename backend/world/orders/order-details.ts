/*
 * Builds the complete record of one order from the order itself and the customers and goods of the
 * world. orderDetail first makes one record per order line and then hands that same list to unsent
 * and parcelRecord, which copy names and prices from it instead of looking the goods up again.
 * Everything is matched by index: a line's place in order.lines is also its place in the records
 * and in a parcel's quantities, so none of these lists may be filtered or sorted before they are
 * combined.
 */
import type { OrderDetailVo, OrderItemVo, OrderVo, UnsentItemVo } from '../../../src/records/orders/order-detail.ts'
import type { PackageVo } from '../../../src/records/orders/logistics.ts'
import type { OrderUrgent } from '../../../src/records/orders/order.ts'
import type { Order } from './orders.ts'
import type { Parcel } from './parcels.ts'
import type { World } from '../world.ts'
import { invoiceHead } from '../customers/invoice-heads.ts'
import { yuan } from '../money.ts'
import { hasService, orderHead, productOf, yesNo } from './order-heads.ts'
import { ordererNames, ordererOf, ordererType } from './orderers.ts'
import { invoicedOf, lineId, sentOf } from './orders.ts'
import { carriers, waybillsOf } from './parcels.ts'
import { paymentWayNames } from './payment-ways.ts'
import { timeText } from '../time.ts'

const urgencyNames: Record<OrderUrgent, string> = { 0: '不加急', 1: '加急放波次', 2: '加急发班车', 3: '加急自提', 4: '加急发货运', 5: '加急送货' }

/**
 * The spread of orderHead comes first so that the fields below can replace its values. This
 * matters for discountPrice: with a discount of 500 and a couponDiscount of 300, the head holds
 * the sum of 800, while here the two stand apart as 500 and 300. A zero discount becomes
 * undefined.
 */
function header(world: World, order: Order): OrderVo {
  const { carrierMode, selfPickupType, selfPickupName, selfPickupIdentityCard } = order.carrier
  const { receiverName, receiverMobile, province, city, district, receiverAddr } = order.receiver
  return {
    ...orderHead(world, order),
    buyersId: order.buyersId,
    clearingNm: paymentWayNames[order.paymentWayCode],
    isGetSellLpzData: yesNo(order.parcels.length),
    carrierMode,
    selfPickupType,
    selfPickupName,
    selfPickupIdentityCard,
    receiverName,
    receiverMobile,
    receiverAddr: `${province}${city}${district}${receiverAddr}`,
    freightAmount: yuan(order.freight),
    discountPrice: order.discount ? yuan(order.discount) : undefined,
    couponPrice: order.couponDiscount ? yuan(order.couponDiscount) : undefined,
    orderUrgentName: urgencyNames[order.urgency],
    orderUserType: ordererNames[ordererType(world, order)],
    orderSource: order.isOffline ? 'ERP' : '澜禾通',
    orderChannel: order.isOffline ? '线下' : 'APP',
    orderTypeName: order.orderTypeName,
    remark: order.remark,
    saleRemark: order.saleRemark,
  }
}

function lineRecord(world: World, order: Order, place: number): OrderItemVo {
  const line = order.lines[place]!
  const shown = productOf(world, line)
  // Only a line whose pieces have all ended is INVALID. With 4 of 10 ended it stays NORMAL and its
  // endReason is not shown.
  const hasEnded = line.ended === line.quantity
  return {
    ...shown,
    orderItemId: lineId(order, place),
    productId: line.productId,
    popularizeId: line.promoted?.popularizeId,
    batch: line.batch,
    originalUnitPrice: shown.price,
    distributionNum: invoicedOf(order, place),
    thumbnailUrl: shown.picUrl,
    orderItemStatus: hasEnded ? 'INVALID' : 'NORMAL',
    exceptionRemark: hasEnded ? line.endReason : undefined,
    remark: line.remark ?? '',
  }
}

/**
 * Expects items to be the records of all the order's lines in their order, since place indexes
 * both.
 */
function unsent(order: Order, items: OrderItemVo[]): UnsentItemVo[] {
  return items.flatMap((
    { orderItemId, productId, drugNm, productNm, spec, unit, manufacturer, originalUnitPrice, thumbnailUrl },
    place,
  ) => {
    // Of 10 pieces with 2 ended and 5 in parcels, 3 are left. Pieces that are invoiced but in no
    // parcel yet still count as unsent.
    const notSendQuantity = order.lines[place]!.quantity - order.lines[place]!.ended - sentOf(order, place)
    return notSendQuantity
      ? [{ orderItemId, productId, drugNm, productNm, spec, unit, manufacturer, originalUnitPrice, thumbnailUrl, notSendQuantity }]
      : []
  })
}

const parcelRecord = (order: Order, items: OrderItemVo[], parcel: Parcel): PackageVo => ({
  packageId: parcel.packageId,
  orderId: order.orderId,
  isBuyerSigned: yesNo(parcel.signed),
  sendTime: timeText(parcel.sent),
  logisticsInfoVos: waybillsOf(parcel)
    .map(({ number, carrier }) => ({ logisticsOrderNum: number, logisticsCompanyNm: carriers[carrier], systemCode: carrier })),
  itemDetailVos: items.flatMap((
    { productId, drugNm, productNm, spec, unit, manufacturer, originalUnitPrice, thumbnailUrl, num },
    place,
  ) => {
    // A parcel has a quantity for each line, zero included, so lines that it does not carry are
    // dropped here. num stays what was ordered, beside the pieces in this parcel.
    const quantity = parcel.quantities[place]!
    return quantity
      ? [{ productId, drugNm, productNm, spec, unit, manufacturer, originalUnitPrice, thumbnailUrl, num, sendQuantity: quantity, quantity }]
      : []
  }),
})

export function orderDetail(world: World, order: Order): OrderDetailVo {
  // The customer has to exist: the destructuring throws when the lookup finds none.
  const { buyersNm, buyersNo } = world.customers.get(order.buyersId)!
  const items = order.lines.map((_, place) => lineRecord(world, order, place))
  // In SEND, FINISH, CANCEL and CLOSED the list of unsent items is left empty, whatever the
  // quantities say.
  const waits = ['UNREVIEWED', 'WAIT_APPROVE', 'WAIT_PAY', 'WAIT_SEND', 'SENDING'].includes(order.processStatCode)
  return {
    orderVo: header(world, order),
    orderBuyerVo: {
      buyerNm: buyersNm,
      buyerNo: buyersNo,
      ...ordererOf(world, order),
      ...invoiceHead(world.customers.get(order.buyersId)!),
    },
    orderItemVos: items,
    orderItemVoList: waits ? unsent(order, items) : [],
    packageVos: order.parcels.map(parcel => parcelRecord(order, items, parcel)),
    isShowService: yesNo(hasService(world, order)),
  }
}
