/** An ordered line for which goods were missing; every figure may be missing too. */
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
  /** "货运" or "自提". */
  receiveType: string
  receiver: string
  receiverPhone: string
  receiverAddr: string
  /** Number of the identity card of whoever fetches the goods. */
  ztrsfzh: string
  productName: string
  productCode: string
  manufacturer: string
  spec: string
  unit: string
  unitPrice: string
  subtotal: string
  outOfStockNum: number
  satisfyNum: number
  distributionStatus: string
  handleStatus: string
  purchaseUser: string
  purchaseType: string
  transferCompany: string
  planArrivalDate: string
  arrivalNum: number
  arrivalBatchNo: string
  saleHandleUser: string
  saleHandleTime: string
  handleOpinion: string
  purchaseHandleUser: string
  purchaseHandleTime: string
  purchaseHandleOpinion: string
}

export interface OutOfStockCondition {
  productName?: string
  productCode?: string
  orderNum?: string
  buyersId?: string
  buyersNo?: string
  buyersName?: string
  startDate?: string
  endDate?: string
  /** 0 open, 1 handled, 2 invoiced, 3 left alone, 4 ended; missing for all. */
  handleStatus?: number
  salesmanCode?: string
  orderNo?: string
  orderDetailNo?: string
}
