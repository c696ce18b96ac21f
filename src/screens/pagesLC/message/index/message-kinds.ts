/*
 * Describes the message tabs, the filters for order messages, and how each kind of transaction is
 * shown and opened. `lookOf` picks the entry by a message's `transactionType`; the caller then
 * asks its `title` with the message and its `target` with the id of the order or inquiry. The
 * lookup accepts own keys only, so an unknown type gives undefined.
 */
import type { Route } from '@/pages'
import type { QueryValues } from '@/platform/pages'
import type { LcMsg, LcMsgType, LcTransactionType } from '@/records/zone/zone-message'

export const kinds: { type: LcMsgType, name: string }[] = [
  { type: 'ORDER', name: '订单消息' },
  { type: 'LC_INQUIRE_PRICE', name: '询价消息' },
]

/** Parts of the order messages. */
export const filters: { transactionType: LcTransactionType | '', name: string }[] = [
  { transactionType: '', name: '全部' },
  { transactionType: 'PURCHASE_ORDER', name: '采购消息' },
  { transactionType: 'SALES_ORDER', name: '销售消息' },
]

/**
 * The order of the names decides which icon is which. `map` gives a plain array, so the cast tells
 * the compiler that both are there.
 */
const [purchase, sales] = ['buyorder', 'salseorder'].map(name => `/static/images/lc-img/message/${name}-icon.png`) as [string, string]

/** What has happened to a sales order, by the code in `titleCopy`. */
const salesNews: Record<string, string> = {
  WAIT_SEND: '客户提交新订单',
  ALLOCATION: '订单已开票',
  CLOSED: '订单已关闭',
  FINISH: '订单已签收',
}

interface Look {
  icon: string
  title: (message: LcMsg) => string
  /** Stands behind the text. */
  invitation: string
  /**
   * Takes the bare id, since each page expects it under another name, `orderId` or
   * `inquirePriceId`.
   */
  target: (transactionId: string) => [Route, QueryValues]
}

/**
 * The `Record` type makes the compiler ask for an entry here when a transaction type is added.
 */
const looks: Record<LcTransactionType, Look> = {
  PURCHASE_ORDER: {
    icon: purchase,
    title: () => '【采购订单】订单状态更新',
    invitation: '查看订单',
    target: orderId => ['pagesLC/order/detail-order', { orderType: 'PURCHASE', orderId }],
  },
  SALES_ORDER: {
    icon: sales,
    // "CLOSED" gives "【销售订单】订单已关闭"; a code that is missing or not listed leaves just the bracketed
    // part.
    title: ({ titleCopy = '' }) => `【销售订单】${salesNews[titleCopy] ?? ''}`,
    invitation: '查看订单',
    target: orderId => ['pagesLC/order/detail-order', { orderId, orderType: 'SALES' }],
  },
  MY_INQUIRE_PRICE: {
    icon: purchase,
    // For inquiries `titleCopy` is the title itself, not a code to look up.
    title: ({ titleCopy = '' }) => titleCopy,
    invitation: '赶快去看看',
    target: inquirePriceId => ['pagesLC/inquiryInformation/myinquiry-detail', { inquirePriceId }],
  },
  TO_ME_INQUIRE_PRICE: {
    icon: sales,
    title: ({ titleCopy = '' }) => titleCopy,
    invitation: '查看详情',
    target: inquirePriceId => ['pagesLC/inquiryInformation/forMeInquiry-detail', { inquirePriceId }],
  },
}

/** How a message looks and where it leads; nothing for a kind that is not known. */
export const lookOf = ({ transactionType }: Pick<LcMsg, 'transactionType'>): Look | undefined =>
  Object.hasOwn(looks, transactionType) ? looks[transactionType] : undefined
