import type { ReviewVo } from '../../../src/records/after-sales/after-sales.ts'
import type { AfterSalesCase, CaseLine } from './after-sales.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { enterState, goodsRefund } from './after-sales.ts'
import { fenOf, sum, yuan } from '../money.ts'
import { settle } from '../orders/order-actions.ts'
import { enter } from '../orders/order-steps.ts'
import { costAt, freightDue, openCost, piecePrice } from '../orders/costs.ts'
import { openOf, openPieces } from '../orders/orders.ts'
import { noteShortages } from '../orders/out-of-stock.ts'
import { endPieces, takeAgain } from '../goods/stock.ts'

export const orderOf = (world: World, { orderId }: AfterSalesCase) => world.orders.get(orderId)!

/** Whether nothing of an order is left to be delivered without these pieces. */
const isRest = (order: Order, lines: CaseLine[], pieces: 'applied' | 'approved') => sum(lines, line => line[pieces]) >= openPieces(order)

/**
 * The freight that is refunded with goods that were not sent yet: all of it with the last ones of an order, else what was
 * asked for.
 */
const freightWith = (order: Order, { freight }: AfterSalesCase, isLast: boolean) =>
  isLast ? freightDue(order) : Math.min(freight, freightDue(order))

export const caseLineId = ({ caseId }: AfterSalesCase, place: number) => `${caseId}-${place + 1}`

/**
 * A refund that waits for its decision, as it stands after what has been invoiced since: invoiced freight is not refunded
 * any more, and the last pieces of a line are refunded with what is left of its price.
 */
export function asItStands(world: World, found: AfterSalesCase): AfterSalesCase {
  if (found.kind !== 'REFUND' || found.state !== 'WAIT_APPROVE') return found
  const order = orderOf(world, found)
  const lines = found.lines.map((line) => {
    const open = openOf(order, line.place)
    return open && line.applied >= open ? { ...line, price: piecePrice(openCost(order, line.place), open) } : line
  })
  const appliedGoods = goodsRefund(lines, 'applied')
  const freight = freightWith(order, found, isRest(order, lines, 'applied'))
  return { ...found, lines, appliedGoods, freight, total: appliedGoods + freight }
}

export interface Decision {
  /** Pieces by the id of the case's line; missing ones stay as they were applied for. */
  quantities?: ReviewVo['refundCheckApprovedQuantityList']
  freight?: string | number
  time?: number
}

export function approve(world: World, found: AfterSalesCase, { quantities = [], freight, time }: Decision = {}) {
  if (found.state !== 'WAIT_APPROVE') refuse('1', '售后单已审核')
  const order = orderOf(world, found)
  const current = asItStands(world, found)
  const lines = current.lines.map((line) => {
    const wanted = quantities.find(item => item.refundOrderItemId === caseLineId(found, line.place))?.approvedQuantity
    return { ...line, approved: Number(wanted ?? line.applied) }
  })
  if (lines.some(({ approved, applied }) => !Number.isInteger(approved) || approved < 0 || approved > applied)) refuse('1', '审核数量不能大于申请数量')
  const isRefund = found.kind === 'REFUND'
  if (isRefund && lines.some(({ place, approved }) => approved > openOf(order, place))) refuse('1', '商品已开票或取消，不能退款')
  const isLast = isRefund && isRest(order, lines, 'approved')
  const most = freightWith(order, found, isLast)
  const back = freight === undefined ? most : fenOf(freight)
  if (!(back >= 0) || back > most) refuse('1', `退回运费最多为${yuan(most)}元`)
  if (isLast && back < most) refuse('1', `商品全部退款时，运费${yuan(most)}元须全部退回`)

  const total = goodsRefund(lines, 'approved') + back
  if (!total) refuse('1', '退款金额不正确')
  Object.assign(found, { lines, appliedGoods: current.appliedGoods, freight: back, total })
  if (!isRefund) return enterState(found, 'WAIT_STOCK_IN', '业务员已审核通过，等待商品入库', time)
  order.freightBack += back
  for (const { place, approved, price } of lines) endPieces(world, order, place, approved, '已申请退款', costAt(price, approved))
  settle(order)
  enterState(found, 'WAIT_REFUND', '业务员已审核通过，等待退款', time)
}

export function reject(found: AfterSalesCase, reason: string, time?: number) {
  if (found.state !== 'WAIT_APPROVE') refuse('1', '售后单已审核')
  if (!reason) refuse('1', '请填写驳回原因')
  enterState(found, found.kind === 'RETURNED' ? 'REFUSE' : 'SALESMAN_APPROVE_FAILURE', `业务员驳回：${reason}`, time)
}

/** Freight alone brings nothing back into the invoicing, which may have ended. */
export const mayRevoke = ({ kind, state, lines }: AfterSalesCase) =>
  kind === 'REFUND' && state === 'WAIT_REFUND' && lines.some(line => line.approved)

/** Nothing is paid back: the goods are to be delivered after all. */
export function deliverAfterAll(world: World, found: AfterSalesCase) {
  const order = orderOf(world, found)
  order.freightBack -= found.freight
  for (const { place, approved, price } of found.lines) {
    const line = order.lines[place]!
    line.ended -= approved
    line.endedCost -= costAt(price, approved)
    takeAgain(world, line, approved)
  }
  noteShortages(world, order)
  if (!openPieces(order)) return
  if (order.processStatCode === 'CLOSED') enter(order, 'WAIT_SEND')
  if (['SEND', 'FINISH'].includes(order.processStatCode)) enter(order, 'SENDING')
}

export function revoke(world: World, found: AfterSalesCase) {
  if (!mayRevoke(found)) refuse('1', '退款已处理，不能撤销')
  deliverAfterAll(world, found)
  enterState(found, 'CANCEL', '退款已撤销，商品重新进入开票流程')
}

export function restart(found: AfterSalesCase) {
  if (found.state !== 'REFUND_FAILURE') refuse('1', '当前状态不能重新发起退款')
  enterState(found, 'WAIT_REFUND', '业务员重新发起退款')
}
