import type { YesNo } from '../app/page'

/** News of the back end about the salesman's customers. Which of the further fields are there depends on its type. */
export interface WebsiteMsg {
  msgId: string
  /** A key of `messageTypes`; unknown ones may come. */
  type: string
  /** What exactly has happened, such as the state that an order has reached. */
  transactionType?: string
  /** The record that it is about. All messages about one order have the same. */
  transactionId: string
  isRead: YesNo
  /** "2025-03-09 08:05:00" */
  sendDate: string
  createTime?: string
  /** HTML. */
  content: string
  /** HTML: what the order's latest state means. */
  orderStatusCopy?: string
  /** "Y": the order has been in other states before. */
  orderIsMore?: YesNo
  /** The goods that are back. */
  productIds?: string[]

  buyersNm?: string
  buyersNo?: string
  /** Of an order or purchase order. */
  orderNum?: string
  productDescribe?: string
  priceStr?: string
  paymentWayName?: string
  /** Until when a purchase order must be handled. */
  dateTime?: string
  /** "终止成功", or why not. */
  titleCopy?: string
  /** Kind of complaint. */
  typeDesc?: string
  refundOrderNum?: string
  returnedOrderNum?: string
  licenseNm?: string
  customerLicenseEndDate?: string
}

export interface MessageCondition {
  /** What a list shows: a tile or tab of `messageTypes`. Nothing asks for all. */
  type?: string
  /** "Y": also the purchase orders that somebody must decide on. */
  isShowConfirmFlagMsg?: YesNo
}

/** Which messages the user wants to get. */
export interface WebsiteMsgSetting {
  websiteMsgSettingId: string
  isOrder: YesNo
  isProcureOrder: YesNo
  isComplaint: YesNo
  isAfterSales: YesNo
  isLicense: YesNo
}
