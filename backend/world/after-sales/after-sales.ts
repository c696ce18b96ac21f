import type { AfterSalesState, AfterSalesType } from '../../../src/records/after-sales/after-sales.ts'
import type { Fen } from '../money.ts'
import type { Order } from '../orders/orders.ts'
import { sum } from '../money.ts'
import { costAt, invoicedCost, openCost, piecePrice } from '../orders/costs.ts'
import { invoicedOf, openOf } from '../orders/orders.ts'

export interface CaseLine {
  /** Of the order's line. */
  place: number
  applied: number
  approved: number
  /** What a piece is given back for, in fen, which may have decimals. */
  price: number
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

/** What is given back for so many pieces of each line. */
export const goodsRefund = (lines: CaseLine[], pieces: 'applied' | 'approved'): Fen => sum(lines, line => costAt(line.price, line[pieces]))

const inVain: AfterSalesState[] = ['REFUSE', 'REFUSE_STOCK_IN', 'SALESMAN_APPROVE_FAILURE', 'APPROVE_FAILURE', 'CANCEL']

/** Whether its goods stay sold, and nothing is paid back. */
export const isInVain = ({ state }: AfterSalesCase) => inVain.includes(state)

export function enterState(found: AfterSalesCase, state: AfterSalesState, what: string, time = Date.now()) {
  found.state = state
  found.events.push({ time, what, state })
}

/** Refunded pieces have ended once that is approved; returned ones stay sold. */
const isClaim = (found: AfterSalesCase) => found.kind === 'REFUND' ? found.state === 'WAIT_APPROVE' : !isInVain(found)

/** The pieces of a line that cases are about. */
export const claimsOn = (cases: AfterSalesCase[], { orderId }: Order, place: number, kind: AfterSalesType) => cases
  .filter(found => found.orderId === orderId && found.kind === kind && isClaim(found))
  .flatMap(({ state, lines }) => lines
    .filter(line => line.place === place)
    .map(({ price, applied, approved }) => ({ price, pieces: state === 'WAIT_APPROVE' ? applied : approved })))

/**
 * What is refunded for a piece of a line now: what was paid for the pieces that no case is about, divided evenly. So all
 * refunds of a line add up to what was paid for it, however they are split.
 */
export function refundPrice(cases: AfterSalesCase[], order: Order, place: number, kind: AfterSalesType): number {
  const claims = claimsOn(cases, order, place, kind)
  const [cost, pieces] = kind === 'REFUND'
    ? [openCost(order, place), openOf(order, place)]
    : [invoicedCost(order, place), invoicedOf(order, place)]
  return piecePrice(cost - sum(claims, ({ price, pieces }) => costAt(price, pieces)), pieces - sum(claims, claim => claim.pieces))
}

interface Application extends Pick<AfterSalesCase, 'kind' | 'freight' | 'remarkType' | 'remark' | 'description' | 'pictures'> {
  lines: Pick<CaseLine, 'place' | 'applied'>[]
}

export function openCase(cases: AfterSalesCase[], order: Order, application: Application, time = Date.now()): AfterSalesCase {
  const lines = application.lines.map(({ place, applied }): CaseLine =>
    ({ place, applied, approved: 0, price: refundPrice(cases, order, place, application.kind) }))
  const number = 1001 + cases.length
  const isReturn = application.kind === 'RETURNED'
  const appliedGoods = goodsRefund(lines, 'applied')
  const opened: AfterSalesCase = {
    ...application,
    lines,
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
