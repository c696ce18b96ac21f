/*
 * Builds what the two sides of a transfer order get to see: a short record for lists and a full
 * one for a single order. Both start from the same head and describe a parcel's transport in the
 * same way. The full record adds progress totals, packages and a history, all worked out afresh
 * from the order's invoicings and parcels, so no log has to be kept in step with them. Order and
 * world are only read here.
 */
import type {
  TransferLogEntry,
  TransferOrderDetailVo,
  TransferOrderType,
  TransferOrderVo,
  TransferPackage,
  TransferProgress,
} from '../../../src/records/zone/transfer-order.ts'
import type { World } from '../world.ts'
import type { TransferOrder, TransferParcel } from './transfer-orders.ts'
import { yuan } from '../money.ts'
import { dateText, timeText } from '../time.ts'
import { contactOf, tradeNameOf } from './contacts.ts'
import { addPieces, amountOf, invoicedOf, sentOf, signStateOf, stateName, stateOf } from './transfer-orders.ts'

/**
 * Shared by the list and the detail record, so both show the same state. The cause stays undefined
 * unless the order was closed.
 */
const headOf = (order: TransferOrder) => ({
  orderId: order.orderId,
  orderNum: order.orderNum,
  processStatCode: stateOf(order),
  processStatName: stateName(order),
  userName: order.submittedBy.name,
  createTime: timeText(order.created),
  abnormalCauses: order.closed?.reason,
})

/**
 * A parcel has a number in sent even when nobody knows the true time, so that time is shown only
 * with a waybill and only when the receipt was not recorded automatically. The const assertion
 * keeps 'Y' and 'N' as literal types, which would otherwise widen to string.
 */
const transportOf = ({ sent, signed, waybill, isAutomatic }: TransferParcel) => ({
  logisticsCompanyNm: waybill?.carrier,
  isBuyerSigned: signed ? 'Y' : 'N',
  sendTime: waybill && !isAutomatic ? timeText(sent) : undefined,
  signedTime: signed ? timeText(signed) : undefined,
} as const)

export function listRecord({ goods }: World, order: TransferOrder): TransferOrderVo {
  // Parcels are appended as they are sent, so the last is the newest. Without parcels this is
  // undefined, and so is packageVo.
  const newest = order.parcels.at(-1)
  return {
    ...headOf(order),
    signState: signStateOf(order),
    purchaseMerchantNm: tradeNameOf(order.buyerOrgId),
    saleMerchantNm: tradeNameOf(order.sellerOrgId),
    orderTotalAmount: yuan(amountOf(order)),
    productVoList: order.lines.map(({ productId, price, quantity }) => {
      // Each line's product must still be in the world's goods; a missing one makes this
      // destructuring throw.
      const { drugNm, spec, unit, manufacturer } = goods.get(productId)!
      return { productNm: drugNm, originalUnitPrice: yuan(price), spec, unit, manufacturer, num: quantity }
    }),
    packageVo: newest && transportOf(newest),
  }
}

/** How much has been invoiced, sent and received, as far as it has come. */
function progressOf(order: TransferOrder): TransferProgress[] {
  // Adds a count over all lines, whatever their products, and rounds to two decimals, so 0.1 and
  // 0.2 give 0.3.
  const pieces = (count: (place: number) => number) => addPieces(order.lines.map((_, place) => count(place)))
  // The ordered pieces, with those that were ended still among them: of 10 ordered with 4 ended,
  // the invoiced stage stops at 6 of 10.
  const allNum = pieces(place => order.lines[place]!.quantity)
  const received = order.parcels.filter(parcel => parcel.signed)
  const stages = [
    {
      processStatType: 'WAIT_SEND',
      processStatName: '已开票',
      distributionNum: pieces(place => invoicedOf(order, place)),
      time: order.invoicings.at(-1)?.time,
    },
    {
      processStatType: 'SEND',
      processStatName: '已发货',
      distributionNum: pieces(place => sentOf(order, place)),
      time: order.parcels.at(-1)?.sent,
    },
    {
      processStatType: 'FINISH',
      processStatName: '已收货',
      distributionNum: addPieces(received.flatMap(({ quantities }) => quantities)),
      time: received.at(-1)?.signed,
    },
  ] as const
  // Stages without pieces are left out. With 10 ordered, 6 invoiced and an unsigned parcel of 4,
  // there are two stages, 6 of 10 and 4 of 10, and none for receipt.
  return stages
    .filter(({ distributionNum }) => distributionNum)
    .map(({ time, ...stage }) => ({ ...stage, allNum, createTime: time ? timeText(time) : undefined }))
}

/**
 * Newest parcel first. The reversal works on the mapped copy, so the order's own parcels keep the
 * sequence that their numbering rests on.
 */
function packagesOf({ goods }: World, { lines, parcels }: TransferOrder): TransferPackage[] {
  return parcels.map((parcel): TransferPackage => ({
    ...transportOf(parcel),
    logisticsOrderNum: parcel.waybill?.number,
    isAutomatic: parcel.isAutomatic ? 'Y' : 'N',
    itemDetailVos: parcel.quantities.flatMap((quantity, place) => {
      const { drugNm, spec, unit } = goods.get(lines[place]!.productId)!
      // Quantities go by line, with 0 for a line that is not in the parcel: [5, 0] shows one item.
      return quantity ? [{ drugNm, spec, unit, quantity }] : []
    }),
  })).reverse()
}

function historyOf({ goods }: World, order: TransferOrder): TransferLogEntry[] {
  const seller = contactOf(order.sellerOrgId).name
  const buyer = order.submittedBy.name
  // Listed in the order in which things happen, since the sorting below falls back on it when
  // times are equal.
  const events = [
    { time: order.created, text: `提交订单，采购商品${order.lines.length}种，共${yuan(amountOf(order))}元`, who: buyer },
    ...order.invoicings.map(({ time, place, quantity, isEnded }) =>
      ({ time, text: `${isEnded ? '终止开票' : '订单开票'}，${goods.get(order.lines[place]!.productId)!.drugNm}，数量${quantity}`, who: seller })),
    ...order.parcels.map(({ sent }, place) => ({ time: sent, text: `订单发货，第${place + 1}个包裹`, who: seller })),
    ...order.parcels.flatMap(({ signed, isAutomatic }, place) => signed
      ? [{ time: signed, text: `包裹签收，第${place + 1}个包裹`, who: isAutomatic ? '系统' : buyer }]
      : []),
    ...order.finished ? [{ time: order.finished, text: '订单完成', who: buyer }] : [],
    ...order.closed ? [{ time: order.closed.time, text: `订单关闭，${order.closed.reason}`, who: seller }] : [],
  ]
  // Sorting upwards and then reversing is not the same as sorting downwards. Sort is stable, so
  // events of one moment keep their listed order and the reversal puts the later one on top. When
  // shipping invoices and sends at the same time, the parcel thus stands above its invoicing; a
  // downward sort would put it below.
  return events
    .sort((one, other) => one.time - other.time)
    .reverse()
    .map(({ time, text, who }) => ({ operationExplainString: text, operationTime: timeText(time), operationManNm: who }))
}

/** An order as one of its two sides sees it. */
export function detailRecord(world: World, order: TransferOrder, type: TransferOrderType): TransferOrderDetailVo {
  const other = type === 'PURCHASE' ? order.sellerOrgId : order.buyerOrgId
  // A purchaser is given the seller's contact, a seller the person who submitted the order.
  const contact = type === 'PURCHASE' ? contactOf(other) : order.submittedBy
  // An entry that ended pieces is marked as an exception and carries no number in the distribution
  // items; its quantity appears only in the history.
  return {
    ...headOf(order),
    merchantNm: tradeNameOf(other),
    ceoName: contact.name,
    ceoMobile: contact.mobile,
    receiverAddrVo: order.receiver,
    paymentWayCodeDesc: '对公转账',
    orderChannelNm: order.isFromAnswer ? '澜禾通APP询价下单' : '澜禾通APP',
    remark: order.remark,
    productTotalAmount: yuan(amountOf(order)),
    orderItemList: order.lines.map(({ productId, price, quantity }) => {
      const { productCode, drugNm, spec, unit, manufacturer } = world.goods.get(productId)!
      return { productCode, productNm: drugNm, salePrice: yuan(price), spec, unit, manufacturer, quantity }
    }),
    lcDistributionItemVoList: progressOf(order),
    distributionItemVoList: order.invoicings.map(({ place, quantity, time, isEnded, batch, expires }) => ({
      productCode: world.goods.get(order.lines[place]!.productId)!.productCode,
      distributionNum: isEnded ? undefined : quantity,
      isItemException: isEnded ? 'Y' : 'N',
      createTime: timeText(time),
      batch,
      expDate: expires ? dateText(expires) : undefined,
    })),
    packageVos: packagesOf(world, order),
    operateHistory: historyOf(world, order),
  }
}
