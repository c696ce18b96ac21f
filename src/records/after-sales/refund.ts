import type { YesNo } from '../app/page'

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
  /** Pieces that can be refunded. */
  notSendQuantity: number
  /** Refunds move in whole packs. */
  packCoefficient: number
  /** "Y": it is being invoiced. */
  isSend: YesNo
}

export interface RefundableOrderVo {
  orderId: string
  orderNum: string
  orderItemPageVoList: OrderItemPageVo[]
  totalReturnableQuantity: number
  /** Of all of it; may carry thousands commas. */
  totalReturnableAmount: string
  orderType?: 'GROUP_ACTIVITY'
  groupIsWaitSuccess?: YesNo
  /** Missing when none can be refunded. */
  refundFreightAmount?: string
}

export type ChosenLine = OrderItemPageVo & { returnedQuantity: number }

/** What is to be refunded; without lines only the freight. */
export interface RefundChoice extends RefundableOrderVo {
  neworderItemPageVoList?: ChosenLine[]
  totalPrice?: string
}

/** A line that stands against a refund: it is being invoiced, is in another application, or there is less left. */
export interface OrderItemIsSendVo {
  productNm: string
  isSend: YesNo
  isApplyRefund: YesNo
  isReturnable: YesNo
}

export interface RefundCheck {
  orderId: string
  orderItemQuantityList: { applyNum: number, orderItemId: string }[]
}

export interface RefundOrderSaveVo {
  orderId: string
  /** The written reason; only for the reason "OTHER". */
  refundRemark: string
  /** Label of the chosen reason. */
  remarkType: string
  refundDesc: string
  /** Empty when only the freight is refunded. */
  orderItemVoList: ChosenLine[]
  refundFreightAmount?: string
}

/** "OTHER" needs a written reason. */
export interface RefundReason {
  dictLabel: string
  dictValue: string
}
