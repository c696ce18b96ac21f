/*
 * Brings open purchase lines to one of their three outcomes: ordered, cancelled or closed.
 * `submitLines` is the way to an order, both for a salesman's submission and for lines whose
 * deadline has passed; in the latter case a refusal leads on to `endLines`. Lines are addressed by
 * their places in the purchase, and each outcome is also noted as a step. The functions change the
 * purchase they are given, so a caller that has edited it beforehand must undo its own edits on
 * failure.
 */
import type { YesNo } from '../../../src/records/app/page.ts'
import type { BuyersProxy, BuyersReceiverAddr } from '../../../src/records/customers/customer.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import type { Purchase } from './purchases.ts'
import { refuse, Refusal } from '../../answer.ts'
import { advance } from '../orders/order-steps.ts'
import { placeOrder } from '../orders/place-order.ts'
import { assertMayHandle, checkHandling } from './check.ts'
import { proxyOf } from './proxies.ts'
import { isOpen, note } from './purchases.ts'

export interface Submission {
  /** Of the lines that are to be ordered. */
  places: number[]
  who: string
  salesmanId: string
  remark?: string
  orderTypeName?: string
  receiver?: BuyersReceiverAddr
  proxy?: BuyersProxy
  /** Its lines go straight into invoicing. */
  isConfirmed?: boolean
}

/** Lines become an order, whatever of them is in stock; what is missing waits as an out-of-stock record. */
export function submitLines(world: World, purchase: Purchase, submission: Submission): Order {
  // `wishes` keeps the remark and the order type, which are handed to the order as they are.
  const { places, who, salesmanId, receiver, proxy, isConfirmed, ...wishes } = submission
  const customer = world.customers.get(purchase.buyersId)!
  if (purchase.unknownCustomer) refuse('1', `${purchase.unknownCustomer}，暂无法提交订单`)
  const lines = places.map(place => purchase.lines[place]!)
  if (!lines.every(line => isOpen(line) && line.productId)) refuse('1', '部分商品未对码，暂无法提交订单')
  // All checks come before the order is placed, while the purchase is still unchanged.
  assertMayHandle(checkHandling(world, customer, lines, proxy))

  const order = placeOrder(world, {
    customer,
    salesmanId,
    lines: lines.map(({ productId, quantity, price, remark }) => ({ productId: productId!, quantity, price, remark })),
    paymentWayCode: paymentWayOf(customer),
    freight: purchase.freight,
    waits: 'PART',
    proxy,
    ...wishes,
    ...receiver && { receiver: pickReceiver(receiver) },
  })
  // Here `place` counts within the new order, not the purchase: if places 2 and 5 are submitted,
  // their lines point to places 0 and 1 of the order.
  lines.forEach((line, place) => Object.assign(line, { outcome: 'ORDERED', ordered: { orderId: order.orderId, place } }))
  // The freight is charged once.
  purchase.freight = 0
  purchase.refusal = undefined
  note(purchase, 'SUBMIT', who, places, wishes.remark, order.orderId)
  if (isConfirmed && order.processStatCode === 'WAIT_SEND') advance(order, 'invoice')
  return order
}

/**
 * A credit of 0 means payment on delivery.
 */
export const paymentWayOf = ({ credit }: { credit: number }) => credit ? 'CREDIT' : 'PAY_DELIVERY'

const pickReceiver = ({ receiverName, receiverMobile, province, city, district, receiverAddr }: BuyersReceiverAddr) =>
  ({ receiverName, receiverMobile, province, city, district, receiverAddr })

/** Lines that nobody has decided on in time are ordered; those that cannot be are ended. */
export function passDeadlines(world: World, purchase: Purchase) {
  // Lines without a deadline are never picked here; they wait for somebody to decide.
  const places = purchase.lines.flatMap((line, place) => isOpen(line) && line.confirmUntil && line.confirmUntil <= Date.now()
    ? [place]
    : [])
  // Needed because the check in `submitLines` holds for an empty list too, so it would go on to
  // place an order without lines.
  if (!places.length) return
  try {
    submitLines(world, purchase, {
      places,
      who: '系统',
      salesmanId: purchase.salesmanId ?? '',
      proxy: proxyOf(world, purchase),
      isConfirmed: true,
    })
  }
  catch (reason) {
    // Other errors are passed on, so that a fault in the program doesn't cancel a customer's
    // lines.
    if (!(reason instanceof Refusal)) throw reason
    endLines(purchase, places, '系统', reason.message)
  }
}

export function endLines(purchase: Purchase, places: number[], who: string, why: string) {
  for (const place of places) {
    const line = purchase.lines[place]!
    line.outcome = 'CANCELLED'
    // Added to the earlier endings of the line, which stay.
    line.endings.push({ who, why, time: Date.now() })
  }
  note(purchase, 'CANCEL', who, places, why)
  // While other lines are open, the refusal stays and `statusOf` keeps answering SUBMIT_ERROR.
  if (!purchase.lines.some(isOpen)) purchase.refusal = undefined
}

/** Closes lines without ordering them. */
export function closeLines(purchase: Purchase, places: number[], who: string, remark: string) {
  // Unlike CANCELLED, CLOSED counts as handled: a purchase with nothing but closed lines has the
  // status SUBMIT_SUCCESS. The remark is kept in the step, not on the lines.
  for (const place of places) purchase.lines[place]!.outcome = 'CLOSED'
  note(purchase, 'CLOSE', who, places, remark)
  purchase.refusal = undefined
}

/** "N" tells that others have been faster, and that nothing was done. */
export const erpAnswer = (isDone: boolean): { isErpsuccess: YesNo } => ({ isErpsuccess: isDone ? 'Y' : 'N' })
