/** Goods that the served customer may send back. The pages show "FINSH" as finished. */
export type MemberReturnStat = 'WAIT_APPROVE' | 'WAIT_STOCK_IN' | 'FINSH' | 'CANCEL' | 'REFUSE'

interface MemberReturnGoods {
  picture: string
  drugNm: string
  productNm: string
  spec: string
  unit: string
  manufacturer: string
  settlePrice: string
  /** Pieces ordered. */
  quantity: number
  sendBatch: string
  returnableQuantity: number
}

export interface ApplyReturnItem extends MemberReturnGoods {
  /** Of the order's line. */
  id: string
  productId: string
}

export interface ApplyReturnOrderVo {
  orderId: string
  orderNum: string
  createDate: string
  receiverName: string
  receiverMobile: string
  province: string
  city: string
  district: string
  receiverAddr: string
  orderItemList: ApplyReturnItem[]
}

export interface MemberReturnItem extends MemberReturnGoods {
  unitPrice: string
  returnOrderQuntity: number
  approvedQuantity?: number
}

export interface ReturnedOrderRecordVo {
  returnedOrderId: string
  returnedOrderNum: string
  returnedOrderStat: MemberReturnStat
  returnOrderRecordsItemList: MemberReturnItem[]
}

export interface MemberReturnCondition {
  /** Goods, lot or order number, in both fields. */
  searchFields: string
  searchField: string
  returnedOrderStat: 'processing' | 'record'
}

/** The order with its marks, and what the page adds to it. */
export interface SaveReturnedOrder extends ApplyReturnOrderVo {
  remark: string
  descr?: string
  refundTotalAmount: 0
  fileIdList: string[]
  fileIdS: string
  returnedOrderAmount: number
  /** The chosen lines; `quantity` is what goes back. */
  returnedPurchaseOrderItemSaveVoList: (ApplyReturnItem & { unitPrice: string, totalAmount: number })[]
}

export interface MemberReturnDetail {
  returnedOrderVo: {
    returnedOrderId: string
    returnedOrderNum: string
    returnedOrderStat: MemberReturnStat
    salesmanName: string
    salesmanContactTel: string
    /** Applied for, and really refunded. */
    returnedOrderAmount: string
    refundTotalAmount: string
    remark: string
    descr: string
    createTime: string
    province: string
    city: string
    district: string
    receiverAddr: string
    filePicture: string[]
  }
  returnProductVos: MemberReturnItem[]
  /** Newest first. */
  returnOrderOperationLogVos: { operationTime: string, operationExplains: string, approveStat: MemberReturnStat }[]
}
