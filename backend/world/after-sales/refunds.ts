import type { OrderItemIsSendVo, RefundableOrderVo, RefundCheck, RefundOrderSaveVo } from '../../../src/records/after-sales/refund.ts'
import type { AfterSalesCase } from './after-sales.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { isInVain, openCase, restRefund, settlePrice } from './after-sales.ts'
import { afterSales, casesOf } from './after-sales-cases.ts'
import { goodsPicture } from '../goods/goods.ts'
import { groupOf } from '../promotions/group-buys.ts'
import { grouped, sum, yuan } from '../money.ts'
import { lineId, openOf } from '../orders/orders.ts'

const pending = ({ kind, state }: AfterSalesCase) => kind === 'REFUND' && state === 'WAIT_APPROVE'

/** Pieces of a line in applications that wait for the salesman. */
const appliedFor = (cases: AfterSalesCase[], place: number) =>
  sum(cases.filter(pending).flatMap(found => found.lines), line => line.place === place ? line.applied : 0)

const isUnderway = (order: Order) => order.isPayed && ['WAIT_SEND', 'SENDING'].includes(order.processStatCode)

/** What has been paid for but neither invoiced nor applied for. */
export const refundableOf = (world: World, order: Order, place: number) =>
  isUnderway(order) ? openOf(order, place) - appliedFor(casesOf(world, order), place) : 0

/** Freight is given back as long as nothing has been sent, and once. */
export const refundableFreight = (world: World, order: Order) =>
  isUnderway(order) && !order.parcels.length
    ? order.freight - sum(casesOf(world, order).filter(found => !isInVain(found)), found => found.freight)
    : 0

/** All that can be refunded right now. */
const restOf = (world: World, order: Order) =>
  order.lines.map((_, place) => ({ place, applied: refundableOf(world, order, place) })).filter(line => line.applied > 0)

export const mayRefund = (world: World, order: Order) =>
  restOf(world, order).length > 0 || refundableFreight(world, order) > 0

export function refundableOrder(world: World, order: Order): RefundableOrderVo {
  const rest = restOf(world, order)
  const freight = refundableFreight(world, order)
  return {
    orderId: order.orderId,
    orderNum: order.orderNum,
    orderItemPageVoList: rest.map(({ place, applied }) => {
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
        settlePrice: grouped(settlePrice(order, place)),
        notSendQuantity: applied,
        packCoefficient: product.minBuyMultiple,
        isSend: order.isInInvoicing ? 'Y' : 'N',
      }
    }),
    totalReturnableQuantity: sum(rest, line => line.applied),
    totalReturnableAmount: grouped(restRefund(order, casesOf(world, order), rest)),
    ...groupOf(world, order),
    refundFreightAmount: freight > 0 ? yuan(freight) : undefined,
  }
}

/** The lines that stand against a refund of so many pieces. Lines that aren't wanted never do. */
export function refundObjections(world: World, order: Order, wanted: RefundCheck['orderItemQuantityList']): OrderItemIsSendVo[] {
  const cases = casesOf(world, order)
  return wanted.filter(({ applyNum }) => applyNum > 0).flatMap(({ applyNum, orderItemId }) => {
    const place = order.lines.findIndex((_, place) => lineId(order, place) === orderItemId)
    const line = order.lines[place] ?? refuse('1', '订单商品有误')
    const isEnough = applyNum <= refundableOf(world, order, place)
    if (isEnough && !order.isInInvoicing) return []
    return [{
      productNm: world.goods.get(line.productId)!.drugNm,
      isSend: order.isInInvoicing ? 'Y' : 'N',
      isApplyRefund: !isEnough && appliedFor(cases, place) ? 'Y' : 'N',
      isReturnable: isEnough ? 'Y' : 'N',
    }]
  })
}

export function applyForRefund(world: World, order: Order, application: Partial<RefundOrderSaveVo>) {
  const { orderItemVoList: items = [], refundFreightAmount = '', remarkType = '', refundRemark = '', refundDesc = '' } = application
  const wanted = items.map(({ orderItemId, returnedQuantity }) => ({ orderItemId, applyNum: returnedQuantity }))
  const freight = Math.round(Number(refundFreightAmount) * 100)
  if (!remarkType) refuse('1', '请选择退款原因')
  if (wanted.some(({ applyNum }) => !Number.isInteger(applyNum) || applyNum < 1)
    || new Set(wanted.map(item => item.orderItemId)).size < wanted.length)
    refuse('1', '退款数量不正确')
  if (!(freight >= 0) || freight > refundableFreight(world, order)) refuse('1', '输入金额大于可退最大额度')
  if (!wanted.length && !freight) refuse('1', '没有可退款的商品或运费')
  if (refundObjections(world, order, wanted).length) refuse('1', '商品可退款数量发生变化，请重新填写退款单')
  const rest = restOf(world, order)
  const isAll = sum(wanted, item => item.applyNum) === sum(rest, line => line.applied)
  return openCase(world.of(afterSales), order, {
    kind: 'REFUND',
    lines: wanted.map(({ orderItemId, applyNum }) =>
      ({ place: order.lines.findIndex((_, place) => lineId(order, place) === orderItemId), applied: applyNum, approved: 0 })),
    appliedGoods: isAll ? restRefund(order, casesOf(world, order), rest) : undefined,
    freight,
    remarkType,
    remark: refundRemark,
    description: refundDesc,
    pictures: [],
  })
}
