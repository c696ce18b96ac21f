import type { EnabledPaymentWay, OnlinePayVo } from '@/records/cart/payment'
import type { OneOrder } from './orders'
import { ask, change } from '@/core/client'

/** None when the customer cannot settle the order himself. */
export const findEnablePaymentWay = (order: OneOrder) =>
  ask.get<EnabledPaymentWay[]>('pc/member/paymentWay/findEnablePaymentWay', order)

export const onlinePay = (order: OneOrder) =>
  change.get<OnlinePayVo>('payment/onlinePay', order)

/** Whether the order can be paid online right now; if not, `msg` says why. */
export const checkOrderPaymentWay = (order: OneOrder) =>
  ask.get<boolean>('lht/order/checkOrderPaymentWay', order)

/** A text for the customer that holds the link to his order. */
export const enOrderShareLink = (order: OneOrder) =>
  ask.get<string>('order/enOrderShareLink', order)

/** The link with which the customer confirms the order. */
export const sendConfirmUrlAndCode = (order: OneOrder) =>
  change.get<string>('lht/order/sendConfirmUrlAndCode', order)

/** Sends that link to the customer's phone. */
export const sendConfirmUrlAndSms = (order: OneOrder) =>
  change.get('lht/order/sendConfirmUrlAndSms', order)

/** The code of a mini-program page, as a PNG picture in Base64. */
export const generateSchemeNew = (page: { path: string, query: string, size: string }) =>
  change.post<string>('a/generateSchemeNew', page)
