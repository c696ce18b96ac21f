import type { EnabledPaymentWay, OnlinePayVo } from '@/records/cart/payment'
import type { OneOrder } from './orders'
import { $_http } from '@/core/client'

/** None when the customer cannot settle the order himself. */
export const findEnablePaymentWay = (order: OneOrder) =>
  $_http.get<EnabledPaymentWay[]>('pc/member/paymentWay/findEnablePaymentWay', order)

export const onlinePay = (order: OneOrder) =>
  $_http.get<OnlinePayVo>('payment/onlinePay', order)

/** Whether the order can be paid online right now; if not, `msg` says why. */
export const checkOrderPaymentWay = (order: OneOrder) =>
  $_http.get<boolean>('lht/order/checkOrderPaymentWay', order)

/** A text for the customer that holds the link to his order. */
export const enOrderShareLink = (order: OneOrder) =>
  $_http.get<string>('order/enOrderShareLink', order)

/** The link with which the customer confirms the order. */
export const sendConfirmUrlAndCode = (order: OneOrder) =>
  $_http.get<string>('lht/order/sendConfirmUrlAndCode', order)

/** Sends that link to the customer's phone. */
export const sendConfirmUrlAndSms = (order: OneOrder) =>
  $_http.get('lht/order/sendConfirmUrlAndSms', order)

/** The code of a mini-program page, as a PNG picture in Base64. */
export const generateSchemeNew = (page: { path: string, query: string, size: string }) =>
  $_http.post<string>('a/generateSchemeNew', page)
