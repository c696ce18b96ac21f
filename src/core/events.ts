import type { NoOperateOrderDetail } from '@/records/orders/sales-order-view'
import { createEvents } from '@/platform/events'

interface Payloads {
  /** The outcome of a customer switch: the server's code, or 500 when it gave no answer. */
  changeCustomer: string | number
  /** The home tab has another customer to show. */
  indexCustomerUpdate: void
  /** Another page has changed the served customer's cart, or tried to. It may have closed since. */
  cartUpdate: void
  /** What was ordered has left the cart, or may have. */
  cartOrdered: void
  /** The user's last searches are no longer what lists of them show. */
  searchUpdate: void
  /** Refunds and returns are no longer what lists of them show. */
  returnUpdate: void
  /** A customer's account was applied for, anew or again. */
  applicationUpdate: void
  /** A return task has been submitted. */
  returanTaskRefresh: void
  /** The order that `no-operate-order-detail` shows, sent once that page is open. */
  transNoOperateOrderDetail: NoOperateOrderDetail
}

export const events = createEvents<Payloads>()
