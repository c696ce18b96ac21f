import type {
  AfterSalesCondition,
  AfterSalesDetail,
  AfterSalesType,
  ReturnsAndRefundsVo,
  ReviewVo,
} from '@/records/after-sales/after-sales'
import type { PageQuery, PageResult } from '@/records/app/page'
import { ask, change } from '@/core/client'

export const pageReturnsAndRefundsList = (query: PageQuery<AfterSalesCondition>) =>
  ask.post<PageResult<ReturnsAndRefundsVo>>('lht/returnsAndRefunds/pageReturnsAndRefundsList', query)

export const getByReturnedOrderIdLht = (returned: { returnedOrderId: string, type: AfterSalesType }) =>
  ask.post<AfterSalesDetail>('lht/order/getByReturnedOrderIdLht', returned)

/** The salesman approves or refuses. */
export const changeOrderStatusLht = (review: ReviewVo) =>
  change.post('lht/order/changeOrderStatusLht', review)

/** The goods are to be delivered after all. */
export const cancelRefundOrder = (refund: { refundOrderId: string, isCancel: true }) =>
  change.get('refundOrder/cancelRefundOrder', refund)

/** Starts a failed refund again; also that of a return, by its id. */
export const initiateRefundAgain = (refund: { refundOrderId: string }) =>
  change.get('refundOrder/initiateRefundAgain', refund)
