import type { OrderItemIsSendVo, RefundableOrderVo, RefundCheck, RefundOrderSaveVo, RefundReason } from '@/records/after-sales/refund'
import { ask, change } from '@/core/client'
import { apiVersion2 } from '@/core/request/headers'

/** What of an order can still be refunded. */
export const getInvalidOrderItemList = (order: { orderId: string }) =>
  ask.get<RefundableOrderVo>('orderItem/getInvalidOrderItemList', order)

/** The lines that stand against a refund; none lets it go on. */
export const findOrderItemIsSend = (refund: RefundCheck) =>
  ask.post<OrderItemIsSendVo[]>('refundOrder/findOrderItemIsSend', refund)

export const buyersSaveRefundOrder = (refund: RefundOrderSaveVo) =>
  change.post('refundOrder/buyersSaveRefundOrder', refund)

export const getComplaintTypeList = (kind: { type: 'SERVICE_REASON' }) =>
  ask.get<{ oneLevelList: RefundReason[] }>('complaint/getComplaintTypeList', kind, apiVersion2)
