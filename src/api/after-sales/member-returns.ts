/*
 * Counts, lists, saves, shows and cancels returns of goods. Reads go through ask, also when they
 * are POSTs, and writes through change, so a new call has to be sorted by its effect and not by
 * its HTTP method.
 */
import type {
  ApplyReturnOrderVo,
  MemberReturnCondition,
  MemberReturnDetail,
  ReturnedOrderRecordVo,
  SaveReturnedOrder,
} from '@/records/after-sales/member-return'
import type { PageQuery, PageResult } from '@/records/app/page'
import { ask, change } from '@/core/client'

/** How many returns of the served customer are underway. */
export const returnedOrderStatus = () =>
  ask.get<{ waitApprove: number, waitStockIn: number }>('returnedOrder/returnedOrderStatus')

export const pageApplyReturnOrderList = (query: PageQuery<MemberReturnCondition>) =>
  ask.post<PageResult<ApplyReturnOrderVo>>('returnedOrder/pageApplyReturnOrderList', query)

export const pageReturnedOrderRecordsList = (query: PageQuery<MemberReturnCondition>) =>
  ask.post<PageResult<ReturnedOrderRecordVo>>('returnedOrder/pageReturnedOrderRecordsList', query)

export const saveReturnedOrder = (order: SaveReturnedOrder) =>
  change.post('returnedOrder/saveReturnedOrder', order)

export const getByReturnedOrderId = (returned: { returnedOrderId: string }) =>
  ask.post<MemberReturnDetail>('returnedOrder/getByReturnedOrderId', returned)

/**
 * A GET that changes data, hence change; isCancel can be nothing but true.
 */
export const cancelReturnedOrder = (returned: { returnedOrderId: string, isCancel: true }) =>
  change.get('app/returnOrder/cancelReturnedOrder', returned)
