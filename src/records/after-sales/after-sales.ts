import type { YesNo } from '../app/page'

/** Goods sent back, or only money. */
export type AfterSalesType = 'RETURNED' | 'REFUND'

export type AfterSalesState =
  | 'WAIT_APPROVE' // the salesman has to decide
  | 'REFUSE' // he refused a return
  | 'SALESMAN_APPROVE_FAILURE' // he refused a refund
  | 'WAIT_STOCK_IN' // the goods are on their way back
  | 'REFUSE_STOCK_IN'
  | 'WAIT_REFUND' // the money is on its way
  | 'APPROVE_FAILURE' // the finance office refused
  | 'REFUND_FAILURE' // the payment failed and can be started again
  | 'FINISH'
  | 'CANCEL'

/** A goods line of a case in lists. */
export interface ReturnOrderRecordsItem {
  drugNm: string
  spec: string
  unit: string
  manufacturer: string
  sendBatch: string
  settlePrice: string
  returnOrderQuntity: number
  /** 0 until the case is approved. */
  approvedQuantity: number
  picture: string
}

export interface ReturnsAndRefundsVo {
  returnsAndRefundsId: string
  returnsAndRefundsNum: string
  type: AfterSalesType
  state: AfterSalesState
  shType: AfterSalesType
  buyersNm: string
  refundTotalAmount: string
  /** "Y": a promoter's order. */
  isOtherOrder: YesNo
  returnOrderRecordsItemList?: ReturnOrderRecordsItem[]
}

export interface AfterSalesCondition {
  /** Number of the case. */
  keyword?: string
  returnedOrderStat: 'waitApprove' | 'processing' | 'record'
  type?: AfterSalesType | ''
}

/** What the heads of returns and refunds have in common. Amounts may carry thousands commas. */
interface CaseHead {
  /** What may be paid at most, as far as it is decided. */
  refundTotalAmount: string
  /** What the customer applied for. */
  buyersAmount: string
  salesmanContactTel: string
  paymentWayName: string
  /** Label of the reason. */
  remarkType: string
  createTime: string
  /** "Y": the approved refund can be revoked. */
  isCancelRefund: YesNo
  refundStat: AfterSalesState
  refundOrderId: string
}

export interface ReturnedOrderVo extends CaseHead {
  returnedOrderId: string
  returnedOrderNum: string
  returnedOrderStat: AfterSalesState
  returnFreightAmount: string
  /** Of the goods applied for. */
  returnedOrderAmount: string
  salesmanName: string
  remark: string
  descr: string
  receiverAddr: string
  /** The customer's vouchers. */
  filePicture: string[]
}

export interface RefundOrderItemInfoVo extends CaseHead {
  refundOrderNum: string
  freightAmount: string
  /** Of the goods applied for. */
  refundAmount: string
  salesManName: string
  refundRemark: string
  refundDesc: string
}

interface CaseGoods {
  orderItemId: string
  drugNm: string
  spec: string
  unit: string
  manufacturer: string
  batch: string
  picture: string
  returnableQuantity: number
  approvedQuantity: number
  /** Quantities move in whole packs. */
  packCoefficient: number
}

export interface ReturnProductVo extends CaseGoods {
  returnedOrderItemId: string
  unitPrice: string
  returnOrderQuntity: number
}

export interface RefundOrderItemDetailVo extends CaseGoods {
  refundOrderItemId: string
  settlePrice: string
  returnedQuantity: number
}

interface CaseEvent {
  operationTime: string
  operationTimeDetail: string
}

/** Newest first. */
export interface ReturnOrderOperationLogVo extends CaseEvent {
  operationExplains: string
}

export interface RefundOrderOperationLogVo extends CaseEvent {
  operationExplain: string
}

/** A return comes in the first three fields, a refund in the others. */
export interface AfterSalesDetail {
  returnedOrderVo?: ReturnedOrderVo
  returnProductVos?: ReturnProductVo[]
  returnOrderOperationLogVos?: ReturnOrderOperationLogVo[]
  refundOrderItemInfoVo?: RefundOrderItemInfoVo
  refundOrderItemDetailVoList?: RefundOrderItemDetailVo[]
  refundOrderOperationLogVoList?: RefundOrderOperationLogVo[]
}

export interface ReviewVo {
  returnedOrderId: string
  type: AfterSalesType
  /** Approved: "WAIT_STOCK_IN" or "WAIT_REFUND"; refused: "REFUSE" or "SALESMAN_APPROVE_FAILURE". */
  returnedOrderStat: 'WAIT_STOCK_IN' | 'WAIT_REFUND' | 'REFUSE' | 'SALESMAN_APPROVE_FAILURE'
  refundTotalAmount?: string | number
  refundFreightAmount?: string | number
  refundCheckApprovedQuantityList: { approvedQuantity: number, refundOrderItemId: string, orderItemId: string }[]
  returnReason?: string
}
