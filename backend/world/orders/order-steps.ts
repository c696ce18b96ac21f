/*
 * Moves an order from state to state and writes down what that brings about. advance checks the
 * state and the deadline, runs the named step and then records it, if it has a text. State changes
 * go through enter, which keeps the deadline in line with the state. What can be invoiced or sent
 * is not stored but worked out from the documents and parcels that the order already has, so the
 * order of these pushes matters.
 */
import type { PaymentWayCode, ProcessStatCode } from '../../../src/records/orders/order.ts'
import type { Order, OrderEvent } from './orders.ts'
import { refuse } from '../../answer.ts'
import { pay } from '../customers/dues.ts'
import { costOfOpen, freightDue } from './costs.ts'
import { invoicedOf, openOf, openPieces, sentOf } from './orders.ts'
import { DAY } from '../time.ts'

/** Where an order goes when nobody has to review it. */
export const firstState = (paymentWayCode: PaymentWayCode): ProcessStatCode =>
  paymentWayCode === 'CASH' ? 'WAIT_PAY' : paymentWayCode === 'CORPORATE_PAYMENT' ? 'WAIT_APPROVE' : 'WAIT_SEND'

/**
 * States that are not listed have no deadline.
 */
const timeToAct: Partial<Record<ProcessStatCode, number>> = { WAIT_PAY: DAY, WAIT_APPROVE: 3 * DAY }

export function enter(order: Order, state: ProcessStatCode, time = Date.now()) {
  const limit = timeToAct[state]
  order.processStatCode = state
  // Without a limit this sets undefined and so clears the old deadline. If it stayed, a paid order
  // would count as late after a day and advance would refuse to ship it.
  order.deadline = limit && time + limit
}

/** The deadline has passed. */
export const isLate = ({ deadline }: Order, time = Date.now()) => deadline !== undefined && deadline < time

export const record = (order: Order, what: string, who: string, time = Date.now(), about?: OrderEvent['about']) =>
  order.events.push({ time, what, who, about })

interface StepOptions {
  /** How much of what is open is invoiced or sent. */
  share: number
  /**
   * One moment for the whole step, shared by its document, parcel and log entry.
   */
  time: number
  /** How many waybills a parcel has. */
  waybills: number
}

function invoice(order: Order, { share, time }: StepOptions) {
  // Cleared before the early return, so the mark goes away even when there is nothing to invoice.
  order.isInInvoicing = undefined
  // With 10 ordered, 4 invoiced and 1 missing, 5 can be invoiced; a share of 0.5 makes 2.5,
  // rounded up to 3. Rounding up lets a small share still move one piece, and the lower bound
  // covers lines where more is missing than open.
  const quantities = order.lines.map(({ missing }, place) => Math.ceil(Math.max(0, openOf(order, place) - missing) * share))
  if (!quantities.some(Boolean)) return
  const number = `${order.orderNum.replace(/\D/g, '')}${String(order.salesDocuments.length + 1).padStart(2, '0')}`
  // Costs and freight are worked out before the push, while the new document does not yet count as
  // invoiced.
  const costs = quantities.map((pieces, place) => costOfOpen(order, place, pieces))
  order.salesDocuments.push({ number, time, quantities, costs, freight: freightDue(order) })
}

function ship(order: Order, options: StepOptions) {
  invoice(order, options)
  // Must follow invoice, whose new document counts here. Pieces invoiced earlier but never sent go
  // along: 5 from before and 3 new ones make 8, whatever the share.
  const quantities = order.lines.map((_, place) => invoicedOf(order, place) - sentOf(order, place))
  if (!quantities.some(Boolean)) refuse('1', '没有可发货的商品')
  const packageId = `${order.orderId}-b${order.parcels.length + 1}`
  order.parcels.push({ packageId, sent: options.time, quantities, waybills: options.waybills })
  // All that is invoiced is now in a parcel, so open pieces are the only ones still to be sent;
  // missing ones count among them.
  enter(order, openPieces(order) ? 'SENDING' : 'SEND')
}

/** The customer has one more parcel, or all of them. */
export function sign(order: Order, packageId: string | undefined, time = Date.now()) {
  // Without a packageId all parcels under way arrive. Signed ones are passed over and keep their
  // first time.
  const arrived = order.parcels.filter(parcel => !parcel.signed && (!packageId || parcel.packageId === packageId))
  for (const parcel of arrived) parcel.signed = time
  // In SENDING more parcels will follow, so signing all present ones does not finish the order.
  if (order.processStatCode === 'SEND' && order.parcels.every(parcel => parcel.signed)) {
    enter(order, 'FINISH')
    if (order.paymentWayCode === 'PAY_DELIVERY' && !order.isPayed) pay(order, time)
  }
}

interface Step {
  from: ProcessStatCode[]
  /** What the log says, and who did it; invoicing and parcels speak for themselves. */
  what?: string
  who?: string
  apply: (order: Order, options: StepOptions) => void
}

/** What happens to an order outside the app: from which state, and what it changes. */
const steps = {
  'confirm': {
    from: ['WAIT_APPROVE'],
    who: '客户',
    what: '客户已确认订单',
    // Confirming does not replace paying: a CASH order still has to wait for its money.
    apply: order => enter(order, order.paymentWayCode === 'CASH' ? 'WAIT_PAY' : 'WAIT_SEND'),
  },
  'pay': {
    from: ['WAIT_PAY', 'WAIT_SEND', 'SENDING', 'SEND', 'FINISH'],
    who: '客户',
    what: '客户已付款',
    apply(order, { time }) {
      if (order.isPayed) refuse('1', '订单已付款')
      pay(order, time)
      // A payment in a later state leaves the state alone, so an order already sent does not fall
      // back to WAIT_SEND.
      if (order.processStatCode === 'WAIT_PAY') enter(order, 'WAIT_SEND')
    },
  },
  'start-invoicing': { from: ['WAIT_SEND', 'SENDING'], apply: (order) => { order.isInInvoicing = true } },
  'invoice': { from: ['WAIT_SEND', 'SENDING'], apply: invoice },
  'ship': { from: ['WAIT_SEND', 'SENDING'], apply: ship },
  'deliver': {
    from: ['SENDING', 'SEND'],
    apply(order, { time }) {
      // Takes the first unsigned parcel only and leaves the state as it is; finishing the order is
      // left to sign.
      const next = order.parcels.find(parcel => !parcel.signed) ?? refuse('1', '没有在途的包裹')
      next.signed = time
    },
  },
  'receive': { from: ['SEND'], apply: (order, { time }) => sign(order, undefined, time) },
} satisfies Record<string, Step>

export type StepName = keyof typeof steps

export const stepNames = Object.keys(steps) as StepName[]

export function advance(order: Order, name: StepName, { share = 1, time = Date.now(), waybills = 1 }: Partial<StepOptions> = {}) {
  const step: Step = steps[name]
  if (!step.from.includes(order.processStatCode)) refuse('1', `订单状态为 ${order.processStatCode}，不能执行 ${name}`)
  // Only WAIT_PAY and WAIT_APPROVE set a deadline, so this stops late payments and confirmations.
  if (isLate(order, time)) refuse('1', '订单已超过支付或确认时间')
  step.apply(order, { share: Math.min(1, Math.max(0, share)), time, waybills })
  // Comes after apply, so a refused step leaves no entry in the log.
  if (step.what) record(order, step.what, step.who ?? '', time)
}
