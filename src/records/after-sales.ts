import type { YesNo } from './page'

export type AfterSalesType = 'RETURNED' | 'REFUND'

export interface ReturnOrderRecordsItem {
  drugNm: string
  spec: string
  unit: string
  manufacturer: string
  sendBatch: string
  settlePrice: string
  returnOrderQuntity: number
  /** Empty or 0 until the return is approved. */
  approvedQuantity?: number
  picture?: string
}

/** Goods sent back, or only money. */
export interface ReturnsAndRefundsVo {
  returnsAndRefundsId: string
  returnsAndRefundsNum: string
  type: AfterSalesType
  state: string
  shType: AfterSalesType
  buyersNm: string
  refundTotalAmount: string
  isOtherOrder: YesNo
  returnOrderRecordsItemList?: ReturnOrderRecordsItem[]
}

/** A line of an order that can still be refunded. */
export interface OrderItemPageVo {
  orderItemId: string
  picUrl: string
  picture: string
  drugNm: string
  spec: string
  unit: string
  num: number
  settlePrice: string
  notSendQuantity: number
  /** Refunds move in whole packs. */
  packCoefficient?: number
  isSend: YesNo
}

/** A line that stands against a refund. */
export interface OrderItemIsSendVo {
  productNm: string
  isSend: YesNo
  isApplyRefund: YesNo
  isReturnable: YesNo
}

export interface RefundOrderSaveVo {
  orderId: string
  refundRemark: string
  /** Label of the chosen reason. */
  remarkType: string
  refundDesc: string
  /** Empty when only the freight is refunded. */
  orderItemVoList: (OrderItemPageVo & { returnedQuantity: number })[]
  refundFreightAmount?: string
}
