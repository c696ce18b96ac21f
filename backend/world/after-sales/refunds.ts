/*
 * Works out how much of a paid order can still be refunded, in pieces and in freight, and opens
 * the refund case. Both limits are derived from the order and its cases whenever they are needed,
 * so an application that waits for approval lowers them at once. The page's view, the check of
 * wanted quantities and the application itself share these limits. The application runs the check
 * again because the numbers may have moved since the page was filled in.
 */
import type { OrderItemIsSendVo, RefundableOrderVo, RefundCheck, RefundOrderSaveVo } from '../../../src/records/after-sales/refund.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { claimsOn, openCase, refundPrice } from './after-sales.ts'
import { afterSales, casesOf } from './after-sales-cases.ts'
import { goodsPicture } from '../goods/goods.ts'
import { groupOf } from '../promotions/group-buys.ts'
import { grouped, sum, yuan } from '../money.ts'
import { costAt, freightDue } from '../orders/costs.ts'
import { lineId, openOf } from '../orders/orders.ts'

/** Pieces of a line in applications that wait for the salesman. */
const appliedFor = (world: World, order: Order, place: number) =>
  sum(claimsOn(casesOf(world, order), order, place, 'REFUND'), claim => claim.pieces)

/**
 * In any other process state, or unpaid, an order has 0 refundable pieces and 0 refundable
 * freight, which also makes mayRefund false.
 */
const isUnderway = (order: Order) => order.isPayed && ['WAIT_SEND', 'SENDING'].includes(order.processStatCode)

/** What has been paid for but neither invoiced nor applied for. */
export const refundableOf = (world: World, order: Order, place: number) =>
  isUnderway(order) ? openOf(order, place) - appliedFor(world, order, place) : 0

/** Freight is given back as long as no document charges it, and once. */
export const refundableFreight = (world: World, order: Order) =>
  isUnderway(order)
    ? Math.max(0, freightDue(order) - sum(casesOf(world, order), ({ state, freight }) => state === 'WAIT_APPROVE' ? freight : 0))
    : 0

/** All that can be refunded right now. */
const restOf = (world: World, order: Order) =>
  order.lines.map((_, place) => ({ place, applied: refundableOf(world, order, place) })).filter(line => line.applied > 0)

/**
 * Freight alone is enough: an order with no open pieces left may still have some to give back.
 */
export const mayRefund = (world: World, order: Order) =>
  restOf(world, order).length > 0 || refundableFreight(world, order) > 0

export function refundableOrder(world: World, order: Order): RefundableOrderVo {
  // Quantity and price leave out the same waiting applications, so they speak of the same pieces:
  // with 10 open and 4 applied for, 6 are offered, at the price worked out for those 6.
  const rest = restOf(world, order)
    .map(line => ({ ...line, price: refundPrice(casesOf(world, order), order, line.place, 'REFUND') }))
  // If 500 fen are due and a waiting application already claims 500, this is 0, and the amount
  // below is left out instead of being shown as zero.
  const freight = refundableFreight(world, order)
  return {
    orderId: order.orderId,
    orderNum: order.orderNum,
    orderItemPageVoList: rest.map(({ place, applied, price }) => {
      const line = order.lines[place]!
      const product = world.goods.get(line.productId)!
      return {
        orderItemId: lineId(order, place),
        picUrl: goodsPicture(product),
        picture: goodsPicture(product),
        drugNm: product.drugNm,
        spec: product.spec,
        unit: product.unit,
        num: line.quantity,
        settlePrice: grouped(price),
        notSendQuantity: applied,
        packCoefficient: product.minBuyMultiple,
        isSend: order.isInInvoicing ? 'Y' : 'N',
      }
    }),
    totalReturnableQuantity: sum(rest, line => line.applied),
    totalReturnableAmount: grouped(sum(rest, ({ applied, price }) => costAt(price, applied))),
    ...groupOf(world, order),
    refundFreightAmount: freight > 0 ? yuan(freight) : undefined,
  }
}

/** The lines that stand against a refund of so many pieces. Lines that aren't wanted never do. */
export function refundObjections(world: World, order: Order, wanted: RefundCheck['orderItemQuantityList']): OrderItemIsSendVo[] {
  // Rows without pieces drop out before their id is looked up, so only a wanted row with an
  // unknown id is refused.
  return wanted.filter(({ applyNum }) => applyNum > 0).flatMap(({ applyNum, orderItemId }) => {
    const place = order.lines.findIndex((_, place) => lineId(order, place) === orderItemId)
    const line = order.lines[place] ?? refuse('1', '订单商品有误')
    const isEnough = applyNum <= refundableOf(world, order, place)
    // While the order is in invoicing, even a line with enough pieces is reported. An empty result
    // therefore means both that enough is left and that no invoicing is going on.
    if (isEnough && !order.isInInvoicing) return []
    // With 10 pieces open, 4 applied for and 8 wanted, only 6 are left: isReturnable is N, and
    // isApplyRefund is Y because waiting applications hold some of the line.
    return [{
      productNm: world.goods.get(line.productId)!.drugNm,
      isSend: order.isInInvoicing ? 'Y' : 'N',
      isApplyRefund: !isEnough && appliedFor(world, order, place) ? 'Y' : 'N',
      isReturnable: isEnough ? 'Y' : 'N',
    }]
  })
}

export function applyForRefund(world: World, order: Order, application: Partial<RefundOrderSaveVo>) {
  const { orderItemVoList: items = [], refundFreightAmount = '', remarkType = '', refundRemark = '', refundDesc = '' } = application
  const wanted = items.map(({ orderItemId, returnedQuantity }) => ({ orderItemId, applyNum: returnedQuantity }))
  // Freight comes as text in yuan and is kept in fen. Rounding is needed since 19.99 * 100 gives
  // slightly less than 1999. An empty text counts as 0.
  const freight = Math.round(Number(refundFreightAmount) * 100)
  if (!remarkType) refuse('1', '请选择退款原因')
  // This has to precede refundObjections, which passes over rows without pieces and judges the
  // others singly, so it would not notice a line named twice.
  if (wanted.some(({ applyNum }) => !Number.isInteger(applyNum) || applyNum < 1)
    || new Set(wanted.map(item => item.orderItemId)).size < wanted.length)
    refuse('1', '退款数量不正确')
  // Text that is no number gives NaN, for which every comparison is false; the negated form
  // catches it where freight < 0 would let it through.
  if (!(freight >= 0) || freight > refundableFreight(world, order)) refuse('1', '输入金额大于可退最大额度')
  if (!wanted.length && !freight) refuse('1', '没有可退款的商品或运费')
  if (refundObjections(world, order, wanted).length) refuse('1', '商品可退款数量发生变化，请重新填写退款单')
  // Each id is known to the order by now, as refundObjections refuses others, so findIndex can't
  // give -1 here.
  return openCase(world.of(afterSales), order, {
    kind: 'REFUND',
    lines: wanted.map(({ orderItemId, applyNum }) =>
      ({ place: order.lines.findIndex((_, place) => lineId(order, place) === orderItemId), applied: applyNum })),
    freight,
    remarkType,
    remark: refundRemark,
    description: refundDesc,
    pictures: [],
  })
}
