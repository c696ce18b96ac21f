/** An ordered line for which goods were missing. What nobody has filled in yet is missing too. */
export interface OutOfStockVo {
  outOfStockId: string
  outOfStockLineNo: string
  platformOrderId: string
  orderStatus: string
  source: string
  createTime: string
  createUser: string
  buyersName: string
  buyersCode: string
  salesmanName: string
  receiveType: '货运' | '自提'
  receiver: string
  receiverPhone: string
  receiverAddr: string
  /** Number of the identity card of whoever fetches the goods. */
  ztrsfzh?: string
  productName: string
  productCode: string
  manufacturer: string
  spec: string
  unit: string
  unitPrice: string
  subtotal: string
  outOfStockNum: number
  satisfyNum: number
  /** How far it has been invoiced, and what the sales side did about it, in words. */
  distributionStatus: string
  handleStatus: string
  purchaseUser: string
  purchaseType: '采购' | '内部调拨'
  /** Only for "内部调拨". */
  transferCompany?: string
  planArrivalDate?: string
  arrivalNum?: number
  arrivalBatchNo?: string
  saleHandleUser?: string
  /** "yyyy-MM-dd HH:mm:ss" */
  saleHandleTime?: string
  handleOpinion?: string
  purchaseHandleUser?: string
  purchaseHandleTime?: string
  purchaseHandleOpinion?: string
}

/** Open, handled, invoiced, left alone, ended. */
export type HandleStatus = 0 | 1 | 2 | 3 | 4

/** An empty text restricts nothing. */
export interface OutOfStockCondition {
  productName?: string
  /** Complete. */
  productCode?: string
  orderNum?: string
  buyersId?: string
  buyersNo?: string
  buyersName?: string
  /** "yyyy-MM-dd HH:mm:ss" */
  startDate?: string
  endDate?: string
  handleStatus?: HandleStatus
  /** Employee number. */
  salesmanCode?: string
  /** An out-of-stock order or one line of it, as logs link to them. */
  orderNo?: string
  orderDetailNo?: string
}
