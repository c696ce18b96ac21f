/*
 * Holds the shape of an order, the sums drawn from it and the steps by which it moves on outside
 * the app. advance looks a step up in a table, checks that the order's present state allows it,
 * lets it change the order and then notes the event. Invoicing is kept apart from that state: it
 * changes the lines, and childState derives the progress from both.
 */
import type { ChildState, PaymentWayCode, ProcessStatCode } from '../../src/records/order.ts'
import type { Fen } from './money.ts'
import { refuse } from '../answer.ts'
import { sum } from './money.ts'

export interface OrderLine {
  productId: string
  batch: string
  quantity: number
  /** How much of it has been invoiced. */
  invoiced: number
  /**
   * For one piece; goodsAmount multiplies it by the quantity.
   */
  price: Fen
  cost: Fen
  activityId?: string
}

export interface OrderEvent {
  time: number
  what: string
  who: string
}

export interface Order {
  orderId: string
  orderNum: string
  orgId: string
  buyersId: string
  salesmanId: string
  created: number
  processStatCode: ProcessStatCode
  paymentWayCode: PaymentWayCode
  isPayed: boolean
  /** Taken outside the app, straight into the ERP. */
  isOffline: boolean
  lines: OrderLine[]
  freight: Fen
  discount: Fen
  remark: string
  /** What has happened since the order was placed. */
  events: OrderEvent[]
}

export const goodsAmount = (order: Order): Fen => sum(order.lines, line => line.price * line.quantity)

/**
 * The discount is stored as a positive number: goods of 4750 fen with 1200 freight and 300
 * discount come to 5650.
 */
export const orderAmount = (order: Order): Fen => goodsAmount(order) + order.freight - order.discount

/** Cancelled and closed orders count in no figure. */
export const counts = (order: Order) => order.processStatCode !== 'CANCEL' && order.processStatCode !== 'CLOSED'

/**
 * The order's state decides first, and the lines count only when it says nothing about sending.
 * Two lines of 5 pieces with 5 and 0 invoiced give PART_DISTRIBUTION. An order without lines would
 * count as fully invoiced, since every holds for an empty list.
 */
export function childState({ lines, processStatCode }: Order): ChildState {
  if (processStatCode === 'SENDING') return 'PART_SEND'
  if (processStatCode === 'SEND' || processStatCode === 'FINISH') return 'FINISH_SEND'
  if (lines.every(line => line.invoiced >= line.quantity)) return 'FINISH_DISTRIBUTION'
  return lines.some(line => line.invoiced > 0) ? 'PART_DISTRIBUTION' : 'WAIT_DISTRIBUTION'
}

/**
 * Sets the quantity instead of adding to it, so shipping an order that was already invoiced
 * changes nothing here.
 */
const invoiceAll = (order: Order) => order.lines.forEach((line) => { line.invoiced = line.quantity })

/** What happens to an order outside the app: from which state, and what it changes. */
const steps: Record<string, { from: ProcessStatCode[], what: string, who: string, apply: (order: Order) => void }> = {
  confirm: {
    from: ['WAIT_APPROVE'],
    what: '客户已确认订单',
    who: '客户',
    apply: order => order.processStatCode = order.paymentWayCode === 'CASH' ? 'WAIT_PAY' : 'WAIT_SEND',
  },
  pay: {
    from: ['WAIT_PAY'],
    what: '客户已付款',
    who: '客户',
    // State and flag change together, so that a paid order does not go on waiting for payment.
    apply: order => Object.assign(order, { processStatCode: 'WAIT_SEND', isPayed: true }),
  },
  invoice: { from: ['WAIT_SEND'], what: '订单已开票', who: '开票员', apply: invoiceAll },
  ship: {
    from: ['WAIT_SEND', 'SENDING'],
    what: '仓库已发货',
    who: '仓库',
    apply: (order) => {
      invoiceAll(order)
      order.processStatCode = 'SEND'
    },
  },
  receive: { from: ['SEND'], what: '客户已收货', who: '客户', apply: order => order.processStatCode = 'FINISH' },
}

export const stepNames = Object.keys(steps)

/**
 * Both checks stand before apply and rely on refuse not returning; otherwise a refused step would
 * still change the order and leave an event.
 */
export function advance(order: Order, name: string) {
  const step = steps[name] ?? refuse('1', `没有这个操作：${name}`)
  if (!step.from.includes(order.processStatCode)) refuse('1', `订单状态为 ${order.processStatCode}，不能执行 ${name}`)
  step.apply(order)
  order.events.push({ time: Date.now(), what: step.what, who: step.who })
}
