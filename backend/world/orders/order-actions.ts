import type { Order } from './orders.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { payBackAfter } from '../customers/dues.ts'
import { freightDue } from './costs.ts'
import { childState, openOf, openPieces } from './orders.ts'
import { enter, firstState, isLate, record } from './order-steps.ts'
import { endPieces } from '../goods/stock.ts'

/** The reason with which the app cancels orders that were not paid in time. */
const tooLate = '支付超时'

/** What has not been invoiced will not come any more. */
function endOpenPieces(world: World, order: Order, reason: string) {
  order.lines.forEach((_, place) => {
    const open = openOf(order, place)
    if (open) endPieces(world, order, place, open, reason)
  })
}

/**
 * Ends an order of which nothing more will be delivered: it is complete, or closed when nothing was delivered at all.
 * Freight that has not been charged by then is dropped.
 */
export function settle(order: Order) {
  if (openPieces(order)) return
  order.freightBack += freightDue(order)
  if (!order.salesDocuments.length) enter(order, 'CLOSED')
  else if (order.processStatCode === 'SENDING') enter(order, 'SEND')
}

const cancellable = ['UNREVIEWED', 'WAIT_APPROVE', 'WAIT_PAY']

export const mayCancel = (order: Order) => cancellable.includes(order.processStatCode)

export function cancel(world: World, order: Order, reason: string, who: string) {
  if (!mayCancel(order)) refuse('1', '订单状态已变化，不能取消')
  if (reason === tooLate && !isLate(order)) refuse('1', '订单尚未超过支付时间')
  endOpenPieces(world, order, reason)
  enter(order, 'CANCEL')
  record(order, `订单已取消：${reason || '未填写原因'}`, who)
}

/** Orders that were not paid online may be closed as long as nothing has been invoiced. */
export const mayClose = (order: Order) =>
  order.processStatCode === 'WAIT_SEND'
  && childState(order) === 'WAIT_DISTRIBUTION'
  && ['PAY_DELIVERY', 'CORPORATE_PAYMENT'].includes(order.paymentWayCode)

const moneyHandlings: Record<string, string> = { REFUND: '货款已处理', NOT_REFUND: '无需退款', OTHER: '其他' }

/** Both ways to stop a delivery ask for a reason and, of a paid order, what becomes of the money. */
function checked(order: Order, reason: string, handling: string) {
  if (!reason) refuse('1', '请填写原因')
  if (order.isPayed && !moneyHandlings[handling]) refuse('1', '请选择货款处理方式')
  return order.isPayed ? `${reason}（${moneyHandlings[handling]}）` : reason
}

const stop = (order: Order, handling: string, end: () => void) => handling === 'REFUND' ? payBackAfter(order, end) : end()

export function close(world: World, order: Order, reason: string, handling: string, who: string) {
  if (!mayClose(order)) refuse('1', '订单状态已变化，不能关闭')
  const why = checked(order, reason, handling)
  stop(order, handling, () => {
    endOpenPieces(world, order, reason)
    settle(order)
  })
  record(order, `订单已关闭：${why}`, who)
}

export const mayCancelInvoicing = (order: Order) =>
  ['WAIT_SEND', 'SENDING'].includes(order.processStatCode) && openPieces(order) > 0

export function cancelInvoicing(world: World, order: Order, reason: string, handling: string, who: string) {
  if (!mayCancelInvoicing(order)) refuse('1', '没有未开票的商品')
  const why = checked(order, reason, handling)
  stop(order, handling, () => {
    endOpenPieces(world, order, reason)
    settle(order)
  })
  record(order, `未开票商品已取消开票：${why}`, who)
}

/** The team's leader decides about a member's order. */
export function review(world: World, order: Order, verdict: string, who: string) {
  if (order.processStatCode !== 'UNREVIEWED') refuse('1', '订单已审核')
  if (verdict === 'PROCESSED') {
    enter(order, firstState(order.paymentWayCode))
    record(order, '队长审核通过', who)
  }
  else if (verdict === 'REJECT') {
    cancel(world, order, '队长审核拒绝', who)
  }
  else {
    refuse('1', '审核结果不正确')
  }
}
