/*
 * Carries a return of goods from the choice of what can go back to the filed task or the draft. A
 * page reads the reasons and, for a customer, the pickup addresses, carrier ways and sales
 * documents; the result goes out as a `ReturnTaskSaveVo`, or in part as a draft. Nothing is kept
 * here between calls.
 */
import type { PageQuery, PageResult } from '@/records/page'
import type { OrderReturnTaskVo, ReturnCarrierWayVo, ReturnPickupAddressVo, ReturnReasonVo, ReturnSalesCondition, ReturnSalesOrderVo, ReturnTaskCondition, ReturnTaskEmployeeVo, ReturnTaskItem, ReturnTaskPromptVo, ReturnTaskSaveVo } from '@/records/return-task'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

/**
 * Adds the common prefix before `servicePath` sees the path: `getCarrierWayList` becomes
 * `servicePath('orderReturnTask/getCarrierWayList')`. Operations are therefore given without a
 * leading slash.
 */
const path = (operation: string) => servicePath(`orderReturnTask/${operation}`)

export const pageOrderReturnTask = (query: PageQuery<ReturnTaskCondition>) =>
  $_http.post<PageResult<ReturnTaskItem>>(path('pageOrderReturnTask'), query)

/** Of a draft too. */
export const findOrderReturnTaskDetail = (task: { orderReturnTaskId: string }) =>
  $_http.get<OrderReturnTaskVo>(path('findOrderReturnTaskDetail'), task)

export const getDictDataReturnReason = () =>
  $_http.get<ReturnReasonVo[]>(path('getDictDataReturnReason'))

/**
 * Answers with a list, so a customer may have several addresses or none, and the page has to
 * settle on one.
 */
export const refundOrderTaskBuyersAddress = (customer: { buyersId: string }) =>
  $_http.get<ReturnPickupAddressVo[]>(path('refundOrderTaskBuyersAddress'), customer)

/**
 * Depends on the customer, so ways read for one customer must not be kept when another is chosen.
 */
export const getCarrierWayList = (customer: { buyersId: string }) =>
  $_http.get<ReturnCarrierWayVo[]>(path('getCarrierWayList'), customer)

/**
 * Goes by `purchaserCode`, not by `buyersId` as the two calls above, and is paged.
 */
export const refundOrderTaskEmployee = (query: PageQuery<{ purchaserCode: string }>) =>
  $_http.post<PageResult<ReturnTaskEmployeeVo>>(path('refundOrderTaskEmployee'), query)

/** A customer's sales documents with what can go back. */
export const pageOrderReturnTaskProduct = (query: PageQuery<ReturnSalesCondition>) =>
  $_http.post<PageResult<ReturnSalesOrderVo>>(path('pageOrderReturnTaskProduct'), query)

/** The user's own drafts, the newest first. */
export const findOrderReturnTaskDraftList = () =>
  $_http.post<Pick<ReturnTaskItem, 'orderReturnTaskId' | 'buyersNm' | 'updateTime'>[]>(path('findOrderReturnTaskDraftList'))

/**
 * The id goes under `orderReturnTaskDraftId`, while the draft list gives it as
 * `orderReturnTaskId`, so the caller has to rename the key.
 */
export const removeOrderReturnTaskDraft = (draft: { orderReturnTaskDraftId: string }) =>
  $_http.get(path('removeOrderReturnTaskDraft'), draft)

/**
 * `Partial` lets any field be missing, so a half-filled form can be kept; `addOrderReturnTask`
 * demands the whole record.
 */
export const addOrderReturnTaskDraft = (task: Partial<ReturnTaskSaveVo>) =>
  $_http.post<{ orderReturnTaskId: string }>(path('addOrderReturnTaskDraft'), task)

/** Also answers when the task was not accepted; then it has been kept as a draft. */
export const addOrderReturnTask = (task: ReturnTaskSaveVo) =>
  $_http.post<ReturnTaskPromptVo>(path('addOrderReturnTask'), task)
