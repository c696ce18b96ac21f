/*
 * Flattens one shortage into the record that is shown for it, joining it with its order, the
 * order's line at `place`, the customer and the product. The status is worked out once and then
 * named twice, as the state of the goods and as the state of the handling. The function changes
 * nothing in the world, and it relies on the order, customer, line and product being there.
 */
import type { HandleStatus, OutOfStockVo } from '../../../src/records/goods/out-of-stock.ts'
import type { Shortage } from './out-of-stock.ts'
import type { World } from '../world.ts'
import { yuan } from '../money.ts'
import { ordererOf, salesmanOf } from './orderers.ts'
import { invoicedOf } from './orders.ts'
import { handleStatus } from './out-of-stock.ts'
import { dateText, timeText } from '../time.ts'

export const handleNames: Record<HandleStatus, string> = { 0: '未处理', 1: '已处理', 2: '已开票', 3: '不处理', 4: '终止' }

/**
 * Must keep the same keys as `handleNames`, since one status is looked up in both.
 */
const lineStates: Record<HandleStatus, string> = { 0: '待采购', 1: '已到货', 2: '已完成', 3: '已搁置', 4: '已终止' }

export function outOfStockRecord(world: World, shortage: Shortage): OutOfStockVo {
  // `quantity` is what was missing when the shortage was noted, and an arrival does not lower it.
  // For a line of 10 with 4 missing, the record goes on showing 6 satisfied and a subtotal for 4.
  const { shortageId, place, created, quantity, purchaser, lender, planned, arrived, bySales, byPurchasing } = shortage
  const order = world.orders.get(shortage.orderId)!
  const customer = world.customers.get(order.buyersId)!
  const line = order.lines[place]!
  const { drugNm, productCode, manufacturer, spec, unit } = world.goods.get(line.productId)!
  const { province, city, district, receiverAddr, receiverName, receiverMobile } = order.receiver
  // Decides the way of receiving and also the receiver: the name of whoever picks the goods up
  // comes first, and the address's receiver stands in when none is given.
  const isFetched = order.carrier.carrierMode === 'SELF_PICKUP'
  // Derived rather than read from `state`, because 2 is not stored and 4 can also follow from the
  // order itself.
  const status = handleStatus(world, shortage)
  // Compared with the whole line and not with the missing pieces: of 10, nothing invoiced reads
  // 未开票, 4 reads 部分开票 and 10 reads 已开票.
  const invoiced = invoicedOf(order, place)
  return {
    outOfStockId: shortageId,
    outOfStockLineNo: String(place + 1),
    platformOrderId: order.orderNum,
    orderStatus: lineStates[status],
    source: '澜禾通',
    createTime: timeText(created),
    createUser: ordererOf(world, order).userNm,
    buyersName: customer.buyersNm,
    buyersCode: customer.buyersNo,
    salesmanName: salesmanOf(world, order)?.salesmanName ?? '',
    receiveType: isFetched ? '自提' : '货运',
    receiver: (isFetched && order.carrier.selfPickupName) || receiverName,
    receiverPhone: receiverMobile,
    receiverAddr: `${province}${city}${district}${receiverAddr}`,
    ztrsfzh: order.carrier.selfPickupIdentityCard,
    productName: drugNm,
    productCode,
    manufacturer,
    spec,
    unit,
    unitPrice: yuan(line.price),
    subtotal: yuan(line.price * quantity),
    outOfStockNum: quantity,
    satisfyNum: line.quantity - quantity,
    distributionStatus: !invoiced ? '未开票' : invoiced < line.quantity ? '部分开票' : '已开票',
    handleStatus: handleNames[status],
    purchaseUser: purchaser,
    purchaseType: lender ? '内部调拨' : '采购',
    transferCompany: lender,
    planArrivalDate: planned ? dateText(planned) : undefined,
    arrivalNum: arrived?.quantity,
    arrivalBatchNo: arrived?.batch,
    saleHandleUser: bySales?.who,
    saleHandleTime: bySales && timeText(bySales.time),
    handleOpinion: bySales?.opinion,
    purchaseHandleUser: byPurchasing?.who,
    purchaseHandleTime: byPurchasing && timeText(byPurchasing.time),
    purchaseHandleOpinion: byPurchasing?.opinion,
  }
}
