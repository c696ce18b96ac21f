/*
 * Applies what happens to submitted lines from outside the app. refuseSubmission undoes
 * submissions that the ERP sends back, endInvoiced marks invoiced lines that the customer's
 * platform has ended, and settleEnded clears that mark with the salesman's answer, taking invoices
 * back if delivery is to stop. Where pieces of an order are ended, endPieces comes before settle,
 * both inside payBackAfter.
 */
import type { ErrorConfirmation } from '../../../src/records/purchases/purchase-handling.ts'
import type { World } from '../world.ts'
import type { Purchase } from './purchases.ts'
import { refuse } from '../../answer.ts'
import { payBackAfter } from '../customers/dues.ts'
import { endPieces } from '../goods/stock.ts'
import { costAt, piecePrice } from '../orders/costs.ts'
import { settle } from '../orders/order-actions.ts'
import { invoicedOf, openOf, sentOf } from '../orders/orders.ts'
import { sum } from '../money.ts'
import { orderedLine } from './execution.ts'
import { note } from './purchases.ts'

/** The ERP sends back what it has not invoiced yet: the order falls, its lines are open again. */
export function refuseSubmission(world: World, purchase: Purchase, why: string) {
  const places = purchase.lines.flatMap((line, place) => {
    const found = orderedLine(world, line)
    // One sales document is enough to keep an order, and all its lines, from being sent back.
    return found && !found.order.salesDocuments.length && ['UNREVIEWED', 'WAIT_SEND'].includes(found.order.processStatCode) ? [place] : []
  })
  if (!places.length) refuse('1', '没有可退回的提交')
  // Collected before the loop below, which clears `ordered` and so cuts the way to the orders.
  // Each order's freight returns once to the purchase, to be charged with the next submission.
  const orders = new Set(places.map(place => orderedLine(world, purchase.lines[place]!)!.order))
  purchase.freight += sum([...orders], order => order.freight)
  for (const place of places) {
    const line = purchase.lines[place]!
    const { order, place: own } = orderedLine(world, line)!
    payBackAfter(order, () => {
      endPieces(world, order, own, openOf(order, own), why)
      settle(order)
    })
    // Only after the pieces are ended, because orderedLine needs `ordered` to find them.
    Object.assign(line, { outcome: undefined, ordered: undefined, confirmUntil: undefined })
  }
  purchase.refusal = { why, time: Date.now() }
  note(purchase, 'REFUSED', 'ERP', places, why)
}

/** The customer's platform ends lines that have been invoiced. */
export function endInvoiced(world: World, purchase: Purchase) {
  const lines = purchase.lines.filter((line) => {
    const found = orderedLine(world, line)
    return found && invoicedOf(found.order, found.place) > 0
  })
  if (!lines.length) refuse('1', '没有已开票的商品')
  for (const line of lines) line.isEndedOutside = true
}

/** Takes back the invoices of pieces that are still in the warehouse. */
function stopDelivery(world: World, line: Purchase['lines'][number]) {
  const { order, place } = orderedLine(world, line)!
  // Goes from the newest document back. With documents of 6 and 4 pieces and 5 sent, 5 are unsent:
  // the newest gives up all its 4, the older one 1 and keeps 5.
  let unsent = invoicedOf(order, place) - sentOf(order, place)
  for (const { quantities, costs } of [...order.salesDocuments].reverse()) {
    const [pieces, cost] = [quantities[place] ?? 0, costs[place] ?? 0]
    const taken = Math.min(unsent, pieces)
    quantities[place]! -= taken
    // Uses the pieces and cost read before the subtraction, so the cost falls in proportion to
    // what is taken.
    costs[place]! -= costAt(piecePrice(cost, pieces), taken)
    unsent -= taken
  }
  // Documents are numbered through: only the last ones can vanish.
  while (order.salesDocuments.length && !order.salesDocuments.at(-1)!.quantities.some(Boolean)) order.salesDocuments.pop()
  // Runs after the documents were reduced, so openOf sees the new quantities.
  payBackAfter(order, () => {
    endPieces(world, order, place, openOf(order, place), '招采终止，停止发货')
    settle(order)
  })
}

/** The salesman says what becomes of goods that were ended after their invoice. */
export function settleEnded(
  world: World,
  purchase: Purchase,
  places: number[],
  who: string,
  result: ErrorConfirmation['cancelMsg'],
  remark: string,
) {
  for (const place of places) {
    const line = purchase.lines[place]!
    // Cleared whatever the answer is, which also ends the CANCEL_FAIL exception for this line.
    line.isEndedOutside = undefined
    if (result === '停止发货') stopDelivery(world, line)
  }
  note(purchase, 'SETTLE', who, places, [result, remark].filter(Boolean).join('，'))
}
