import type { AfterSalesState } from './after-sales'
import type { Receiver } from '../customers/receiver'

/** Customers know of WAIT_APPROVE, WAIT_STOCK_IN, CANCEL, REFUSE and "FINSH", which is FINISH too. */
export type MemberReturnStat = AfterSalesState | 'FINSH'

/** Goods that the served customer may send back, or does. */
interface MemberReturnGoods {
  /** The first of the three that is there. */
  picture?: string
  pictIdS?: string
  picUrl?: string
  drugNm: string
  productNm: string
  spec: string
  unit: string
  manufacturer: string
  settlePrice: string
  /** Pieces ordered. */
  quantity: number
  /** The same, where it stands under this name. */
  outStockQuantity?: number
  sendBatch: string
  returnableQuantity: number
}

export interface ApplyReturnItem extends MemberReturnGoods {
  /** Of the order's line. */
  id: string
  productId: string
}

export interface ApplyReturnOrderVo extends Receiver {
  orderId: string
  orderNum: string
  createDate: string
  orderItemList?: ApplyReturnItem[]
}

export interface MemberReturnItem extends MemberReturnGoods {
  unitPrice: string
  returnOrderQuntity: number
  approvedQuantity?: number
}

/** What any list of such goods reads. */
export type ReturnGoodsFacts = MemberReturnGoods & Partial<Pick<MemberReturnItem, 'unitPrice' | 'returnOrderQuntity'>>

export interface ReturnedOrderRecordVo {
  returnedOrderId: string
  returnedOrderNum: string
  returnedOrderStat: MemberReturnStat
  returnOrderRecordsItemList?: MemberReturnItem[]
}

export interface MemberReturnCondition {
  /** Goods, lot or order number, in both fields. */
  searchFields: string
  searchField: string
  returnedOrderStat: 'processing' | 'record'
}

/** An order with ticks on the lines that go back. */
export interface ChosenReturn extends ApplyReturnOrderVo {
  /** Its place in the list. */
  index: number
  isAllCheck: boolean
  selectNumber: number
  orderItemList: (ApplyReturnItem & { isAllCheck: boolean })[]
}

export interface SaveReturnedOrder extends ChosenReturn {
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
