import type {
  ApplyReturnOrderVo,
  MemberReturnCondition,
  MemberReturnDetail,
  ReturnedOrderRecordVo,
  SaveReturnedOrder,
} from '@/records/after-sales/member-return'
import type { PageQuery, PageResult } from '@/records/app/page'
import { $_http } from '@/core/client'

/** How many returns of the served customer are underway. */
export const returnedOrderStatus = () =>
  $_http.get<{ waitApprove: number, waitStockIn: number }>('returnedOrder/returnedOrderStatus')

export const pageApplyReturnOrderList = (query: PageQuery<MemberReturnCondition>) =>
  $_http.post<PageResult<ApplyReturnOrderVo>>('returnedOrder/pageApplyReturnOrderList', query)

export const pageReturnedOrderRecordsList = (query: PageQuery<MemberReturnCondition>) =>
  $_http.post<PageResult<ReturnedOrderRecordVo>>('returnedOrder/pageReturnedOrderRecordsList', query)

export const saveReturnedOrder = (order: SaveReturnedOrder) =>
  $_http.post('returnedOrder/saveReturnedOrder', order)

export const getByReturnedOrderId = (found: { returnedOrderId: string }) =>
  $_http.post<MemberReturnDetail>('returnedOrder/getByReturnedOrderId', found)

export const cancelReturnedOrder = (found: { returnedOrderId: string, isCancel: true }) =>
  $_http.get('app/returnOrder/cancelReturnedOrder', found)
