import type { YesNo } from '../app/page'

export type LcMsgType = 'ORDER' | 'LC_INQUIRE_PRICE'

/**
 * What a message of the cloud-procurement zone is about: an order of the own company, or an inquiry of its own or to it.
 * Others may come.
 */
export type LcTransactionType = 'PURCHASE_ORDER' | 'SALES_ORDER' | 'MY_INQUIRE_PRICE' | 'TO_ME_INQUIRE_PRICE'

export interface LcMsg {
  msgId: string
  isRead: YesNo
  transactionType: LcTransactionType
  /** The order or the inquiry. */
  transactionId: string
  /** Of a sales order the code of what has happened, of an inquiry the title itself. */
  titleCopy?: string
  /** "2025-03-09 08:05:00" */
  createTime: string
  /** HTML. */
  content: string
  orderStatusCopy?: string
}

export interface LcMsgCondition {
  type: LcMsgType
  /** Those of the last six months, or all before them. */
  dateType: 'SIX_MONTH' | 'ALL'
  transactionType: LcTransactionType | ''
}

/** How many messages of each type are unread. */
export type LcMsgCounts = Partial<Record<LcMsgType, number>>
