import type { OneOrder } from './orders'
import type { CallConfig } from '@/core/client'
import { ask, change } from '@/core/client'

/** The server refuses "支付超时" as long as the order can still be paid. */
export const cancelOrder = (order: OneOrder & { reason: string }, how?: CallConfig) =>
  change.get('app/member/order/cancelOrder', order, how)

/** Receipt of one parcel. */
export const buyerSingleSigned = (parcel: OneOrder & { packageId: string }) =>
  change.get('app/member/order/comfirmOrder', parcel)

/** What becomes of the money of an order that has been paid; empty of any other. */
export type MoneyHandling = 'REFUND' | 'NOT_REFUND' | 'OTHER' | ''

interface Stop extends OneOrder { refundRemark: string, state: MoneyHandling }

export const closeOrder = (order: Stop) =>
  change.post('order/closeOrder', order)

/** Ends the goods that have not been invoiced yet. */
export const cancelDistribution = (order: Stop) =>
  change.post('order/cancelDistribution', order)

/** Why the order has to be reviewed. */
export const findTriggeringConditionByOrderId = (order: OneOrder) =>
  ask.get<string[]>('lht/order/findTriggeringConditionByOrderId', order)

export const reviewOrderByLeader = (review: OneOrder & { status: 'PROCESSED' | 'REJECT' }) =>
  change.get('lht/order/reviewOrderByLeader', review)
