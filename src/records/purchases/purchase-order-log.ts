/** One thing that was done in a step, such as a line that was submitted. */
export interface PurchaseLogStep {
  operateType: 'SUBMIT' | 'CANCEL' | 'HANDLE' | (string & {})
  /** "PRODUCT": it concerns the goods of `productMsg`. */
  operateTarget?: string
  productMsg?: string
  beforeUpdate?: string
  valueList?: { paramName: string, newValueText: string }[]
}

/** A step in the handling of a purchase order. */
export interface PurchaseOrderOperationLogVo {
  /** Steps without it are not shown. */
  logType?: string
  /** Kind of step, which says where its text stands. */
  logNo: string
  operatorMsg?: string
  operatorRemark: string
  /** Title of the step in lists. */
  operatorRemarkNew: string
  operatorUser?: string
  createTime: string
  orderStatus?: string
  /** What came of it: an order of the house ("0", by `submitOrderId`), an out-of-stock order ("1") or a sales order ("2"). */
  orderType?: '0' | '1' | '2'
  orderNo?: string
  submitOrderId?: string
  purchaseLogValue?: PurchaseLogStep[]
}

/** What has become of one line. */
export interface PurchaseItemLogVo {
  logRemark: string
  logDate: string
  /** Holds "QH" for an out-of-stock order; "KP_PH" is a sales order. */
  operateType?: string
  /** Number of the order, or of its line, that came of it. */
  logKey?: string
}
