/*
 * Lists a customer's recent business, either as online orders or as the sales documents made from
 * orders. `recentOrders` filters at once but returns functions, and calling one writes the record
 * from the order as it is at that moment. A document's record joins it with a parcel matched by
 * time, and from the two come the warehouse steps, the pieces sent and the status. Nothing here
 * changes the world.
 */
import type { RecentOrderCondition, SalesOrderDetail, SalesOrderItem, SalesOrderVo } from '../../../src/records/orders/sales-order.ts'
import type { Order, SalesDocument } from './orders.ts'
import type { Parcel } from './parcels.ts'
import type { World } from '../world.ts'
import { casesOf } from '../after-sales/after-sales-cases.ts'
import { documentAmount, extrasOf } from '../customers/dues.ts'
import { invoiceHead } from '../customers/invoice-heads.ts'
import { sum, yuan } from '../money.ts'
import { lotsIn, stretch } from './lots.ts'
import { stateNames } from './order-heads.ts'
import { ordererOf, salesmanOf } from './orderers.ts'
import { orderAmount } from './orders.ts'
import { paymentWayNames } from './payment-ways.ts'
import { dateText, midnight, timeText, within } from '../time.ts'

const hour = 3_600_000

/** What the warehouse does with a sales document, and how many hours after it was made. */
const pickings: [hours: number, name: string][] = [[0, '等待拣货'], [1, '开始拣货'], [1.5, '拣货完成'], [2, '复核完成'], [2.5, '打包完成']]

function warehouseSteps({ time }: SalesDocument, parcel?: Parcel) {
  // The planned times are only estimates, so they are cut off at the real sending. For a document
  // made at 8:00 and sent at 9:45, the checking due at 10:00 is left out and 已发货 follows the
  // finished picking.
  const until = parcel?.sent ?? Date.now()
  const steps = pickings.map(([hours, name]) => ({ name, time: time + hours * hour })).filter(step => step.time <= until)
  if (parcel) steps.push({ name: '已发货', time: parcel.sent })
  if (parcel?.signed) steps.push({ name: '已收货', time: parcel.signed })
  // The newest step goes first, and `documentRecord` relies on this when it takes the first one as
  // the status.
  return steps.reverse()
}

function goodsItems(world: World, order: Order, document: SalesDocument, parcel?: Parcel): SalesOrderItem[] {
  // Only finished returns count, and they are gathered for the whole order, not for this document
  // alone.
  const returns = casesOf(world, order).filter(found => found.kind === 'RETURNED' && found.state === 'FINISH').flatMap(found => found.lines)
  return order.lines.flatMap((line, place) => {
    const product = world.goods.get(line.productId)!
    // The lots of this document give one row each, so a line without pieces in the document
    // disappears from the list.
    const found = lotsIn(world, order, place, document)
    // Deals a number of pieces out over those lots from the first one on. The result has one entry
    // for each lot in the same order, which is why `index` can pair them below.
    const dealtOut = (pieces: number) => stretch(found.map(({ quantity }) => quantity), 0, pieces)
    // Without a parcel nothing has been sent, and each row shows 0.
    const sent = dealtOut(parcel?.quantities[place] ?? 0)
    // Returns are matched by the line's place and not by product, since two lines may hold the
    // same product. The approved pieces count, not those asked for.
    const returned = dealtOut(sum(returns, line => line.place === place ? line.approved : 0))
    return found.map(({ batch, lot, quantity }, index) => ({
      productName: product.drugNm,
      productCode: product.productCode,
      spec: product.spec,
      unit: product.unit,
      manufacturer: product.manufacturer,
      productPrice: yuan(line.price),
      batch,
      expDate: lot ? dateText(lot.expires) : '',
      approvalNumber: product.approvalNumber,
      productNum: quantity,
      outStockQuantity: sent[index]!,
      returnQuantity: returned[index]!,
    }))
  })
}

/** What is charged besides goods is a line of the document too. */
const extra = {
  productCode: '',
  spec: '',
  unit: '',
  manufacturer: '',
  batch: '',
  expDate: '',
  approvalNumber: '',
  productNum: 1,
  outStockQuantity: 0,
  returnQuantity: 0,
}

function detail(world: World, order: Order, document: SalesDocument, parcel?: Parcel): SalesOrderDetail {
  const customer = world.customers.get(order.buyersId)!
  const { receiverName, receiverMobile, province, city, district, receiverAddr } = order.receiver
  // The invoice head is spread first, so the fields named after it win if both have the same key.
  return {
    ...invoiceHead(customer),
    buyersNm: customer.buyersNm,
    orderInfo: {
      submitDate: timeText(order.created),
      submitUser: ordererOf(world, order).userNm,
      salesman: salesmanOf(world, order)?.salesmanName ?? '',
      proxyNm: order.proxy?.name ?? '',
      proxyNum: order.proxy?.ipNum ?? '',
      payType: paymentWayNames[order.paymentWayCode],
      deliveryType: order.carrier.carrierMode === 'LOGISTICS' ? '物流配送' : '自提',
      remark: order.saleRemark,
    },
    addressInfo: {
      receiver: receiverName,
      ipNum: '',
      receiverPhone: receiverMobile,
      receiverAddress: `${province}${city}${district}${receiverAddr}`,
    },
    logisticsVos: warehouseSteps(document, parcel).map(step => ({ orderStatusName: step.name, orderStatusTime: timeText(step.time) })),
    orderItemList: [
      ...goodsItems(world, order, document, parcel),
      ...extrasOf(order, document).map(({ name, amount }) => ({ ...extra, productName: name, productPrice: yuan(amount) })),
    ],
  }
}

/**
 * Counts different products, not lines. With quantities 5, 0 and 3 for products A, B and A the
 * result is 1, because B has no pieces and A counts once.
 */
const kinds = (order: Order, quantities: number[]) =>
  new Set(order.lines.filter((_, place) => quantities[place]).map(line => line.productId)).size

function documentRecord(world: World, order: Order, document: SalesDocument): SalesOrderVo {
  // Nothing links a document to its parcel except time: the first parcel in the list that was sent
  // no earlier than the document was made is taken. Without one, the steps run up to now.
  const parcel = order.parcels.find(parcel => parcel.sent >= document.time)
  return {
    orderNo: document.number,
    createTime: timeText(document.time),
    orderStatus: warehouseSteps(document, parcel)[0]?.name ?? '等待拣货',
    productTypeNumber: kinds(order, document.quantities),
    productNumber: sum(document.quantities, pieces => pieces),
    orderAmount: yuan(documentAmount(order, document)),
    orderSource: order.isOffline ? 'ERP' : '澜禾通',
    creator: ordererOf(world, order).userNm,
    detail: detail(world, order, document, parcel),
  }
}

/**
 * Carries `orderKey` but no `detail`, unlike the record of a document.
 */
const orderRecord = (order: Order): SalesOrderVo => ({
  orderNo: order.orderNum,
  orderKey: order.orderId,
  createTime: timeText(order.created),
  orderStatus: stateNames[order.processStatCode],
  productTypeNumber: kinds(order, order.lines.map(line => line.quantity)),
  productNumber: sum(order.lines, line => line.quantity),
  orderAmount: yuan(orderAmount(order)),
})

/** A customer's orders or sales documents, the newest first; each is written out when it is shown. */
export function recentOrders(world: World, condition: Partial<RecentOrderCondition>): (() => SalesOrderVo)[] {
  const { buyersId, type = 'ONLINE_ORDER', startDate, endDate, productNmCode = '', isOrderUrgent, orderNum } = condition
  // A single date is enough to replace the usual period, which starts at `midnight(29)` and has no
  // end.
  const isThen = startDate || endDate ? within(startDate, endDate) : (time: number) => time >= midnight(29)
  // One fitting line is enough for the whole order. The search text may be part of either name or
  // of the code, and upper and lower case are told apart.
  const holds = ({ lines }: Order) => !productNmCode || lines.some((line) => {
    const { drugNm, productNm, productCode } = world.goods.get(line.productId)!
    return [drugNm, productNm, productCode].some(text => text.includes(productNmCode.trim()))
  })
  // The map keeps the sequence in which orders were entered, so reversing it puts the latest entry
  // first without comparing times.
  const own = [...world.orders.values()].reverse()
    .filter(order => order.buyersId === buyersId && holds(order) && (isOrderUrgent !== 'Y' || order.urgency !== '0'))
  // Goes by the time of the order and pays no attention to `orderNum`.
  if (type === 'ONLINE_ORDER') return own.filter(order => !order.isOffline && isThen(order.created)).map(order => () => orderRecord(order))
  // Without a number only offline orders are looked at. A number opens the search to online orders
  // too, but must equal a document's number in full, and the period still applies to the
  // document's own time.
  return own.filter(order => order.isOffline || orderNum).flatMap(order => order.salesDocuments
    .filter(document => isThen(document.time) && (!orderNum || document.number === orderNum))
    .map(document => () => documentRecord(world, order, document)))
}
