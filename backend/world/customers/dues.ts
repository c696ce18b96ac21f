import type { Fen } from '../money.ts'
import type { Order, SalesDocument } from '../orders/orders.ts'
import { sum } from '../money.ts'
import { freightDue, openCost } from '../orders/costs.ts'
import { orderAmount } from '../orders/orders.ts'

/** What must be paid for an order, without the pieces that will not come. */
const payable = (order: Order): Fen =>
  orderAmount(order)
  - order.freightBack
  - sum(order.lines, line => line.endedCost)

const received = ({ payments }: Order): Fen => sum(payments, payment => payment.amount)

export const openAmount = (order: Order): Fen => order.isPayed ? 0 : Math.max(0, payable(order) - received(order))

/** The customer pays an order in full, or a part of it. */
export function pay(order: Order, time: number, amount = openAmount(order)) {
  order.payments.push({ time, amount })
  order.isPayed = received(order) >= payable(order)
}

/** What has been paid for but not invoiced. */
export const prepaid = (order: Order): Fen => order.isPayed
  ? sum(order.lines.map((_, place) => openCost(order, place)), cost => cost) + freightDue(order)
  : 0

/** Ends something of an order and hands back, outside the app, what had been paid for it. */
export function payBackAfter(order: Order, end: () => void) {
  const before = prepaid(order)
  end()
  const amount = before - prepaid(order)
  if (amount > 0) order.payments.push({ time: Date.now(), amount: -amount })
}

export interface Charge {
  /** Of the order's line; none for the freight. */
  place?: number
  total: Fen
  open: Fen
}

/** What each sales document charges, and what of it is still to be paid: money pays for the oldest first. */
export function chargesOf(order: Order): Charge[][] {
  let money = order.isPayed ? Infinity : received(order)
  const charge = (total: Fen, place?: number): Charge => {
    const open = Math.max(0, total - money)
    money -= total - open
    return { place, total, open }
  }
  return order.salesDocuments.map(({ quantities, costs, freight }) => {
    const lines = costs.flatMap((cost, place) => quantities[place] ? [charge(cost, place)] : [])
    return freight ? [...lines, charge(freight)] : lines
  })
}

const chargedBy = (order: Order, document: SalesDocument) => chargesOf(order)[order.salesDocuments.indexOf(document)]!

export const documentAmount = (order: Order, document: SalesDocument): Fen => sum(chargedBy(order, document), charge => charge.total)

/** What a sales document charges besides its goods at their prices: freight, and what has been taken off. */
export function extrasOf(order: Order, document: SalesDocument): { name: string, amount: Fen }[] {
  const freight = sum(chargedBy(order, document), charge => charge.place === undefined ? charge.total : 0)
  const goods = sum(order.lines.map((line, place) => line.price * document.quantities[place]!), amount => amount)
  return [{ name: '运费', amount: freight }, { name: '优惠', amount: documentAmount(order, document) - freight - goods }]
    .filter(extra => extra.amount)
}
