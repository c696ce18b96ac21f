import type { YesNo } from '../app/page'

/** The inquiries that the user's company has sent, or those that were sent to it. */
export type InquirePriceType = 'MY' | 'TO_ME'

/** Not answered yet, answered, ended. */
export type ReplyStatus = 'PENDING' | 'PROCESSED' | 'END'

/** Which inquiries are listed. */
export interface InquirePriceCondition {
  /** Part of the product's name or code. */
  productKeyword: string
  inquirePriceType: InquirePriceType
  replyStatus: ReplyStatus | ''
}

/** An answer to an inquiry. */
export interface InquireReply {
  replyId: string
  operatorName: string
  /** What the goods can be had for. */
  executablePrice?: string
  content: string
  createTime: string
  /** The viewer may take it back. */
  isDel?: boolean
}

/** One of the companies that were asked. */
export interface InquireDetail {
  inquireDetailId: string
  orgId: string
  orgNm: string
  processStatus: 'PENDING' | 'PROCESSED'
  /** The company has read it. */
  isSalesRead: YesNo
  isReply: YesNo
  /** The asker can order at the answered price. */
  isSaveOrder: YesNo
  /** The newest answer with a price: an order refers to it. */
  replyId?: string
  /** There once something was ordered at the answer's price. */
  orderId?: string
  /** The newest first. */
  replyVos: InquireReply[]
}

/** What a company asks others before it buys goods from them. */
export interface InquirePrice {
  inquirePriceId: string
  productCode: string
  productName: string
  specification: string
  unit: string
  /** What the asker hopes to pay: "1,234.50". */
  purchasePrice?: string
  purchaseQuantity: number | string
  remark?: string
  createTime: string
  /** Who sent it. */
  operatorName: string
  contactName?: string
  contactPhone?: string
  /** As it stands for the viewer's side. */
  replyStatus: ReplyStatus
  /** Of one's own inquiries "Y" says that there is an answer to be read; of others' inquiries "N" that they are still to be read. */
  isRead: YesNo
  /** An answer to one's own inquiry allows ordering. */
  isSaveOrder?: YesNo
  /** The company that asks. */
  buyersName?: string
  /** The asked company's part, when it is not the first of `detailsVos`. */
  inquireDetailId?: string
  /** Who was asked; of others' inquiries only the viewer's own company. */
  detailsVos: InquireDetail[]
}

/** An answer as it is sent. */
export interface InquireFeedbackVo {
  inquireDetailId: string
  inquirePriceId: string
  executablePrice: string | null
  content: string
  isBuyerRead: YesNo
}

/** A new inquiry. */
export interface InquirePriceSaveVo {
  productName: string
  productCode: string
  manufacturer: string
  specification: string
  unit: string
  purchaseQuantity: string
  purchasePrice: string
  contactName: string
  contactPhone: string
  remark: string
  /** The companies that are asked. */
  orgIds: string[]
}

/** A company that can be asked for goods. */
export interface InquireOrgVo {
  orgId: string
  merchantNm: string
  stock?: number | string
}
