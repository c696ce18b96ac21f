/*
 * Turns a tapped message into the page that shows its record. The kind of record picks an entry in
 * a table, which holds a route and a way to make the query from the record's id; both go into one
 * page address. A tap is reported first, then marked as read on the server without waiting, and
 * last the page is opened if the kind has one.
 */
import type { PageAddress, Route } from '@/pages'
import type { QueryValues } from '@/platform/pages'
import { reportPushTap } from '../visits/activity-log'
import { $navigateTo } from '../navigation'
import { pageAddress } from '../page-address'
import { change } from '../client'

/** What a message is about: a kind of record and its id. */
export interface PushPayload {
  forwardType: string
  forwardObjectId: string
  /**
   * Goes only into the report of the tap; the page is chosen by forwardType.
   */
  forwardTypeNm: string
}

/**
 * The query is left out where the page takes no parameters. Its function may also ignore the id,
 * as the one for SALESMAN_INTEREST_PRODUCT_ALL does.
 */
type Target = [route: Route, query?: (id: string) => QueryValues]

const orderDetail: Target = ['pagesOrder/order/components/orderDetail', orderId => ({ orderId })]
const returnTask: Target = ['pagesOrder/return-task/detail', orderReturnTaskId => ({ orderReturnTaskId })]

/**
 * The keys must match forwardType exactly. They are typed as plain strings, so the compiler does
 * not notice a missing kind: a tap on such a message simply opens nothing. Each id goes under the
 * parameter name given here, in the order written.
 */
const targets: Record<string, Target> = {
  REFUND_ORDER: ['pagesOrder/check-order/detail', id => ({ id, type: 'REFUND' })],
  RETURNED_ORDER: ['pagesOrder/check-order/detail', id => ({ id, type: 'RETURNED' })],
  ORDER_DISTRIBUTION: orderDetail,
  ORDER_SEND: orderDetail,
  SUBMIT_ORDER: orderDetail,
  ORDER_DETAIL: orderDetail,
  PURCHASE_ORDER: ['pagesOrder/purchase-order/external-handle', purchaseOrderId => ({ purchaseOrderId })],
  PURCHASE_SYSTEM_ORDER: ['pagesOrder/purchase-order/detail', purchaseOrderId => ({ purchaseOrderId })],
  SALESMAN_INTEREST_PRODUCT: [
    'pagesMember/variety-subscription/watch-subsciption',
    salesmanInterestProductId => ({ ontice: true, salesmanInterestProductId }),
  ],
  SALESMAN_INTEREST_PRODUCT_ALL: ['pagesMessage/messageSupplement/index', () => ({ subType: 'SALESMAN_INTEREST_PRODUCT' })],
  MY_INQUIRE_PRICEC: ['pagesLC/inquiryInformation/myinquiry-detail', inquirePriceId => ({ inquirePriceId })],
  TO_ME_INQUIRE_PRICEC: ['pagesLC/inquiryInformation/forMeInquiry-detail', inquirePriceId => ({ inquirePriceId })],
  INQUIRE_PRICEC_SALE_ORDER: ['pagesLC/order/detail-order', orderId => ({ orderId, orderType: 'SALES' })],
  INQUIRE_PRICEC_PURCHASE_ORDER: ['pagesLC/order/detail-order', orderId => ({ orderType: 'PURCHASE', orderId })],
  ORDER_MESSAGE_LIST: ['pagesMessage/messageOrder/index'],
  COMPLAINT: ['pagesSalesman/complaint/complaint-detail', complaintId => ({ complaintId })],
  RESTOCK_PRODUCT: ['pagesMessage/components/supplement-product', msgId => ({ msgId })],
  BUYERS_LICENSE: ['pagesSalesman/salesman/customer/customerDetail', buyersId => ({ buyersId })],
  RETURN: returnTask,
  REFUND: returnTask,
}

/** The page a message leads to; nothing for kinds that have none. */
export function messageTarget({
  forwardType,
  forwardObjectId,
}: Pick<PushPayload, 'forwardType' | 'forwardObjectId'>): PageAddress | undefined {
  // Only the table's own keys count, since forwardType may be any string and could name something
  // objects inherit.
  const target = Object.hasOwn(targets, forwardType) ? targets[forwardType] : undefined
  // For RETURNED_ORDER and id 7 the query is { id: '7', type: 'RETURNED' }.
  return target && pageAddress(target[0], target[1]?.(forwardObjectId))
}

/** Opens what a tapped message is about. Nobody waits until the server has marked it as read: he may be busy elsewhere by then. */
export async function noticeGoLink(link: PushPayload): Promise<void> {
  reportPushTap(link.forwardTypeNm)
  // A failure is swallowed here, so it neither stops the page from opening nor surfaces as an
  // unhandled rejection.
  void change.get('lht/websiteMsg/pushIsRead', { transactionId: link.forwardObjectId }, { isQuiet: true }).catch(() => {})
  const url = messageTarget(link)
  if (url)
    await $navigateTo({ url })
}
