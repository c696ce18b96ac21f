import type { ApplyReturnOrderVo, MemberReturnCondition, MemberReturnDetail, ReturnedOrderRecordVo, SaveReturnedOrder } from '@/records/member-return'
import type { PageQuery, PageResult } from '@/records/page'
import { $_api } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

/** How many returns of the served customer are underway. */
export const returnedOrderStatus = () =>
  $_http.get<{ waitApprove: number, waitStockIn: number }>($_api.returnedOrderStatus)

export const pageApplyReturnOrderList = (query: PageQuery<MemberReturnCondition>) =>
  $_http.post<PageResult<ApplyReturnOrderVo>>($_api.pageApplyReturnOrderList, query)

export const pageReturnedOrderRecordsList = (query: PageQuery<MemberReturnCondition>) =>
  $_http.post<PageResult<ReturnedOrderRecordVo>>($_api.pageReturnedOrderRecordsList, query)

export const saveReturnedOrder = (order: SaveReturnedOrder) =>
  $_http.post($_api.saveReturnedOrder, order)

export const getByReturnedOrderId = (found: { returnedOrderId: string }) =>
  $_http.post<MemberReturnDetail>($_api.getByReturnedOrderId, found)

export const cancelReturnedOrder = (found: { returnedOrderId: string, isCancel: true }) =>
  $_http.get($_api.cancelReturnedOrder, found)
