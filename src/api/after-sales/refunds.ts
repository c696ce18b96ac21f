import type { OrderItemIsSendVo, RefundableOrderVo, RefundCheck, RefundOrderSaveVo, RefundReason } from '@/records/after-sales/refund'
import { $_http } from '@/core/client'
import { apiVersion2 } from '@/core/request/headers'

/** What of an order can still be refunded. */
export const getInvalidOrderItemList = (order: { orderId: string }) =>
  $_http.get<RefundableOrderVo>('orderItem/getInvalidOrderItemList', order)

/** The lines that stand against a refund; none lets it go on. */
export const findOrderItemIsSend = (refund: RefundCheck) =>
  $_http.post<OrderItemIsSendVo[]>('refundOrder/findOrderItemIsSend', refund)

export const buyersSaveRefundOrder = (refund: RefundOrderSaveVo) =>
  $_http.post('refundOrder/buyersSaveRefundOrder', refund)

export const getComplaintTypeList = (kind: { type: 'SERVICE_REASON' }) =>
  $_http.get<{ oneLevelList: RefundReason[] }>('complaint/getComplaintTypeList', kind, apiVersion2)
