import type { AfterSalesState, AfterSalesType } from '../../../src/records/after-sales/after-sales.ts'
import type { Fen } from '../money.ts'
import type { Order } from '../orders/orders.ts'
import { sum } from '../money.ts'
import { goodsAmount, goodsPaid } from '../orders/orders.ts'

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
  appliedGoods: Fen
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
  return goods ? Math.floor(order.lines[place]!.price * goodsPaid(order) / goods) : 0
}

export const goodsRefund = (order: Order, lines: CaseLine[], pieces: 'applied' | 'approved'): Fen =>
  sum(lines, line => settlePrice(order, line.place) * line[pieces])

const inVain: AfterSalesState[] = ['REFUSE', 'REFUSE_STOCK_IN', 'SALESMAN_APPROVE_FAILURE', 'APPROVE_FAILURE', 'CANCEL']

/** Whether its goods stay sold, and nothing is paid back. */
export const isInVain = ({ state }: AfterSalesCase) => inVain.includes(state)

/** What is paid back for all that can still be given back: what was paid for it, without loss by the rounding of single pieces. */
export function restRefund(order: Order, cases: AfterSalesCase[], rest: Pick<CaseLine, 'place' | 'applied'>[]): Fen {
  const others = cases.filter(found => !isInVain(found))
  const worth = (place: number, pieces: number) => order.lines[place]!.price * pieces
  const given = sum(others, ({ state, lines }) =>
    sum(lines, line => worth(line.place, state === 'WAIT_APPROVE' ? line.applied : line.approved)))
  const total = given + sum(rest, line => worth(line.place, line.applied))
  return total ? Math.round(goodsPaid(order) * total / goodsAmount(order)) - sum(others, found => found.total - found.freight) : 0
}

export function enterState(found: AfterSalesCase, state: AfterSalesState, what: string, time = Date.now()) {
  found.state = state
  found.events.push({ time, what, state })
}

type Application = Pick<AfterSalesCase, 'kind' | 'lines' | 'freight' | 'remarkType' | 'remark' | 'description' | 'pictures'>

/** Its goods are paid back at their settled prices, unless another amount is named. */
export function openCase(
  cases: AfterSalesCase[],
  order: Order,
  application: Application & { appliedGoods?: Fen },
  time = Date.now(),
): AfterSalesCase {
  const number = 1001 + cases.length
  const isReturn = application.kind === 'RETURNED'
  const appliedGoods = application.appliedGoods ?? goodsRefund(order, application.lines, 'applied')
  const opened: AfterSalesCase = {
    ...application,
    appliedGoods,
    appliedFreight: application.freight,
    caseId: `r${number}`,
    caseNum: `${isReturn ? 'TH' : 'TK'}${order.orderNum.slice(3)}${number}`,
    orderId: order.orderId,
    created: time,
    state: 'WAIT_APPROVE',
    total: appliedGoods + application.freight,
    events: [],
  }
  enterState(opened, 'WAIT_APPROVE', isReturn ? '已提交退货申请' : '已提交退款申请', time)
  cases.push(opened)
  return opened
}
