/*
 * Calls behind a return task: the choices for its form (reasons, pickup addresses, carriers,
 * employees, sales documents), its drafts, and sending it. Functions that read use ask, the three
 * that add or remove use change. A task is put together as a ReturnTaskSaveVo, may be kept
 * unfinished through addOrderReturnTaskDraft, and goes out complete through addOrderReturnTask.
 */
import type { PageQuery, PageResult } from '@/records/app/page'
import type {
  OrderReturnTaskVo,
  ReturnCarrierWayVo,
  ReturnPickupAddressVo,
  ReturnReasonVo,
  ReturnSalesCondition,
  ReturnSalesOrderVo,
  ReturnTaskCondition,
  ReturnTaskDraft,
  ReturnTaskEmployeeVo,
  ReturnTaskItem,
  ReturnTaskPromptVo,
  ReturnTaskSaveVo,
} from '@/records/after-sales/return-task'
import { ask, change } from '@/core/client'

export const pageOrderReturnTask = (query: PageQuery<ReturnTaskCondition>) =>
  ask.post<PageResult<ReturnTaskItem>>('orderReturnTask/pageOrderReturnTask', query)

/** Of a draft too. */
export const findOrderReturnTaskDetail = (task: { orderReturnTaskId: string }) =>
  ask.get<OrderReturnTaskVo>('orderReturnTask/findOrderReturnTaskDetail', task, { needsData: true })

export const getDictDataReturnReason = () =>
  ask.get<ReturnReasonVo[]>('orderReturnTask/getDictDataReturnReason')

export const refundOrderTaskBuyersAddress = (customer: { buyersId: string }) =>
  ask.get<ReturnPickupAddressVo[]>('orderReturnTask/refundOrderTaskBuyersAddress', customer)

export const getCarrierWayList = (customer: { buyersId: string }) =>
  ask.get<ReturnCarrierWayVo[]>('orderReturnTask/getCarrierWayList', customer)

/**
 * Goes by purchaserCode, where the address and carrier calls take a buyersId.
 */
export const refundOrderTaskEmployee = (query: PageQuery<{ purchaserCode: string }>) =>
  ask.post<PageResult<ReturnTaskEmployeeVo>>('orderReturnTask/refundOrderTaskEmployee', query)

/** A customer's sales documents with what can go back. */
export const pageOrderReturnTaskProduct = (query: PageQuery<ReturnSalesCondition>) =>
  ask.post<PageResult<ReturnSalesOrderVo>>('orderReturnTask/pageOrderReturnTaskProduct', query)

/** The user's own drafts, the newest first. */
export const findOrderReturnTaskDraftList = () =>
  ask.post<ReturnTaskDraft[]>('orderReturnTask/findOrderReturnTaskDraftList')

/**
 * Goes by orderReturnTaskDraftId, not by the orderReturnTaskId that findOrderReturnTaskDetail
 * takes.
 */
export const removeOrderReturnTaskDraft = (draft: { orderReturnTaskDraftId: string }) =>
  change.get('orderReturnTask/removeOrderReturnTaskDraft', draft)

/**
 * Partial lets a half-filled task be kept; the answer names the orderReturnTaskId by which
 * findOrderReturnTaskDetail can read it again.
 */
export const addOrderReturnTaskDraft = (task: Partial<ReturnTaskSaveVo>) =>
  change.post<{ orderReturnTaskId: string }>('orderReturnTask/addOrderReturnTaskDraft', task, { needsData: true })

/** Also answers when the task was not accepted; then it has been kept as a draft. */
export const addOrderReturnTask = (task: ReturnTaskSaveVo) =>
  change.post<ReturnTaskPromptVo>('orderReturnTask/addOrderReturnTask', task)
