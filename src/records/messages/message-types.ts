/*
 * Decides from a message's type which list shows it, what stands over it and which page it opens.
 * One table describes the tiles, another maps each known type to a tile and, where that list is
 * divided, to a tab. The title and list functions all look a type up through `messageType`, so an
 * unknown type gets the same fallback everywhere. A target is only a function that builds a route
 * and its query; going there is left to the caller.
 */
import type { Route } from '../../pages'
import type { WebsiteMsg } from './message'

type Target = [route: Route, query: Record<string, string>]

interface MessageTile {
  title: string
  picture: string
  route: Route
  query?: Record<string, string>
}

/** The kinds of messages, each with a list of its own. */
export const messageTiles = {
  ORDER: { title: '订单消息', picture: '/static/images/message/order.png', route: 'pagesMessage/messageOrder/index' },
  PURCHASE_ORDER: {
    title: '采购单消息',
    picture: '/static/images/message/purchase-order.png',
    route: 'pagesMessage/messagePurchaseOrder/index',
  },
  AFTER_SALES_ORDERS: { title: '投诉/售后', picture: '/static/images/message/complaint.png', route: 'pagesMessage/messageComplaint/index' },
  PRODUCT: {
    title: '补货消息',
    picture: '/static/images/message/supplement.png',
    route: 'pagesMessage/messageSupplement/index',
    query: { subType: 'ALL_PRODUCT' },
  },
  QUALIFICATIONS: {
    title: '资质提醒',
    picture: '/static/images/message/qualifications.png',
    route: 'pagesMessage/messageQualifications/index',
  },
} satisfies Record<string, MessageTile>

/**
 * `satisfies` leaves the table's own keys visible to the compiler, so a tile name in
 * `messageTypes` that has no tile here does not compile.
 */
export type MessageTileName = keyof typeof messageTiles

export interface MessageType {
  tile: MessageTileName
  /** The tab of that list, where it has some. */
  tab?: string
  /** Over the message among all others. */
  title: string
  /** The same on the card in its own list, where it differs. */
  cardTitle?: string
  icon: string
  /**
   * Missing where a message opens nothing by itself, so callers must check for it.
   */
  target?: (message: WebsiteMsg) => Target
}

/**
 * `as const` keeps the tile a literal; as a plain string it would not fit `MessageTileName` once
 * spread into an entry.
 */
const purchaseOrder = { tile: 'PURCHASE_ORDER', icon: '/static/images/message/icon-purchase-order.png' } as const
const complaint = { tile: 'AFTER_SALES_ORDERS', icon: '/static/images/message/icon-complaint.png' } as const
/**
 * Also the fallback for unknown types, so a target must not be put here; QUALIFICATIONS adds its
 * own.
 */
const licence = { tile: 'QUALIFICATIONS', title: '资质异常', icon: '/static/images/message/icon-qualifications.png' } as const

const externalHandle = ({ transactionId }: WebsiteMsg): Target =>
  ['pagesOrder/purchase-order/external-handle', { purchaseOrderId: transactionId }]

export const messageTypes = {
  ORDER: {
    tile: 'ORDER',
    title: '订单状态更新',
    cardTitle: '客户订单状态更新',
    icon: '/static/images/message/icon-order.png',
    target: ({ transactionId }) => ['pagesOrder/order/components/orderDetail', { orderId: transactionId }],
  },
  PURCHASE_ORDER: {
    ...purchaseOrder,
    tab: 'PURCHASE_ORDER',
    title: '客户提交了新采购单',
    // The flag is the text 'true' because a query holds only strings.
    target: ({ transactionId }) => ['pagesOrder/purchase-order/detail', { purchaseOrderId: transactionId, isPush: 'true' }],
  },
  EXTERNAL_PURCHASE_ORDER: { ...purchaseOrder, tab: 'PURCHASE_ORDER', title: '新采购单', cardTitle: '客户提交了新采购单', target: externalHandle },
  /** Whoever opens it works on the order, and locks it first. */
  EXTERNAL_PURCHASE_ORDER_INTERFERE: { ...purchaseOrder, tab: 'PURCHASE_ORDER', title: '新采购单需要处理', cardTitle: '处理提醒' },
  EXTERNAL_PRODUCT_CHECK_CODE: { ...purchaseOrder, tab: 'EXTERNAL_PRODUCT_CHECK_CODE', title: '商品对码消息', target: externalHandle },
  EXTERNAL_BUYERS_CHECK_CODE: { ...purchaseOrder, tab: 'PURCHASE_ORDER', title: '客户对码消息', target: externalHandle },
  TERMINATION_SEND: { ...purchaseOrder, tab: 'TERMINATION_SEND', title: '终止消息', target: externalHandle },
  COMPLAINT: {
    ...complaint,
    title: '客户提交了新投诉',
    target: ({ transactionId }) => ['pagesSalesman/complaint/complaint-detail', { complaintId: transactionId }],
  },
  AFTER_SALES_ORDERS: {
    ...complaint,
    title: '客户提交了售后申请',
    // Only "ORDER_REFUND" opens the refund view; any other transaction type, or none, opens the
    // return.
    target: ({ transactionId, transactionType }) =>
      ['pagesOrder/check-order/detail', { id: transactionId, type: transactionType === 'ORDER_REFUND' ? 'REFUND' : 'RETURNED' }],
  },
  PRODUCT: {
    tile: 'PRODUCT',
    tab: 'PRODUCT',
    title: '补货消息',
    icon: '/static/images/message/icon-supplement.png',
    // The ids travel as one text, ['p1', 'p2'] as "p1,p2"; without ids it is empty.
    target: ({ productIds = [] }) => ['pagesMessage/components/supplement-product', { productIds: productIds.join() }],
  },
  SALESMAN_INTEREST_PRODUCT: {
    tile: 'PRODUCT',
    tab: 'SALESMAN_INTEREST_PRODUCT',
    title: '品种跟踪消息',
    cardTitle: '跟踪消息',
    icon: '/static/images/message/variety-tracking.png',
    target: ({ transactionId }) => ['pagesMember/variety-subscription/watch-subsciption', { salesmanInterestProductId: transactionId }],
  },
  QUALIFICATIONS: {
    ...licence,
    target: ({ transactionId }) => ['pagesSalesman/salesman/customer/customerDetail', { buyersId: transactionId }],
  },
} satisfies Record<string, MessageType>

/** A type that is not known yet looks like a licence's and leads nowhere. */
export const messageType = (type: string): MessageType =>
  Object.hasOwn(messageTypes, type) ? messageTypes[type as keyof typeof messageTypes] : licence

const licenceTitles: Record<string, string> = { APPROVE_FAILURE: '客户资质审核未通过', ADVENT: '客户资质已临期' }

/** Over a message among all others. */
export const titleInCentre = ({ type, transactionType }: WebsiteMsg) =>
  type === 'PRODUCT' && transactionType === 'OUT_STOCK_PRODUCT' ? '缺货订单已补货' : messageType(type).title

/** Over the card in its own list. */
export function titleOnCard(message: WebsiteMsg): string {
  const { tile, cardTitle } = messageType(message.type)
  // Licence cards go by the transaction type, and one that `licenceTitles` lacks counts as
  // expired. Other cards fall back to the title in the centre, so a PRODUCT message with
  // "OUT_STOCK_PRODUCT" keeps its special title here too.
  return tile === 'QUALIFICATIONS' ? licenceTitles[message.transactionType ?? ''] ?? '客户资质已过期' : cardTitle ?? titleInCentre(message)
}

/** Whether the list of a tile or tab shows messages of a type. */
export function isListedUnder(list: string, type: string): boolean {
  const { tile, tab } = messageType(type)
  // A tab takes precedence over the tile: TERMINATION_SEND is listed under its own tab and not
  // under "PURCHASE_ORDER", though that is its tile. Only a type without a tab, such as COMPLAINT,
  // is matched by tile. "ALL_PRODUCT" is neither, hence the case of its own that spans both
  // product tabs.
  return list === 'ALL_PRODUCT' ? tile === 'PRODUCT' : tab ? list === tab : list === tile
}
