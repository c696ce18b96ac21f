import type { AfterSalesState, AfterSalesType } from '../../../src/records/after-sales.ts'
import type { Fen } from '../money.ts'
import type { Order } from '../orders/orders.ts'
import { sum } from '../money.ts'
import { goodsAmount } from '../orders/orders.ts'

export interface CaseLine {
  /** Of the order's line. */
  place: number
  applied: number
  approved: number
}

/** A customer wants his money back, for goods that he sends back or for some that never came. */
export interface AfterSalesCase {
  caseId: string
  caseNum: string
  kind: AfterSalesType
  orderId: string
  created: number
  state: AfterSalesState
  lines: CaseLine[]
  appliedFreight: Fen
  /** Freight that is given back; like the total decided by the review. */
  freight: Fen
  total: Fen
  remarkType: string
  remark: string
  description: string
  pictures: string[]
  events: { time: number, what: string, state: AfterSalesState }[]
}

/** What a piece really cost, its share of the order's discounts taken off. */
export function settlePrice(order: Order, place: number): Fen {
  const goods = goodsAmount(order)
  return goods ? Math.floor(order.lines[place]!.price * Math.max(0, goods - order.discount - order.couponDiscount) / goods) : 0
}

export const goodsRefund = (order: Order, lines: CaseLine[], pieces: 'applied' | 'approved'): Fen =>
  sum(lines, line => settlePrice(order, line.place) * line[pieces])

export function enterState(found: AfterSalesCase, state: AfterSalesState, what: string, time = Date.now()) {
  found.state = state
  found.events.push({ time, what, state })
}

type Application = Pick<AfterSalesCase, 'kind' | 'lines' | 'freight' | 'remarkType' | 'remark' | 'description' | 'pictures'>

export function openCase(cases: AfterSalesCase[], order: Order, application: Application, time = Date.now()): AfterSalesCase {
  const number = 1001 + cases.length
  const isReturn = application.kind === 'RETURNED'
  const opened: AfterSalesCase = {
    ...application,
    appliedFreight: application.freight,
    caseId: `r${number}`,
    caseNum: `${isReturn ? 'TH' : 'TK'}${order.orderNum.slice(3)}${number}`,
    orderId: order.orderId,
    created: time,
    state: 'WAIT_APPROVE',
    total: goodsRefund(order, application.lines, 'applied') + application.freight,
    events: [],
  }
  enterState(opened, 'WAIT_APPROVE', isReturn ? '已提交退货申请' : '已提交退款申请', time)
  cases.push(opened)
  return opened
}
