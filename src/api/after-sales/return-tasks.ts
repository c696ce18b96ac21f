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
import { $_http } from '@/core/client'

export const pageOrderReturnTask = (query: PageQuery<ReturnTaskCondition>) =>
  $_http.post<PageResult<ReturnTaskItem>>('orderReturnTask/pageOrderReturnTask', query)

/** Of a draft too. */
export const findOrderReturnTaskDetail = (task: { orderReturnTaskId: string }) =>
  $_http.get<OrderReturnTaskVo>('orderReturnTask/findOrderReturnTaskDetail', task, { needsData: true })

export const getDictDataReturnReason = () =>
  $_http.get<ReturnReasonVo[]>('orderReturnTask/getDictDataReturnReason')

export const refundOrderTaskBuyersAddress = (customer: { buyersId: string }) =>
  $_http.get<ReturnPickupAddressVo[]>('orderReturnTask/refundOrderTaskBuyersAddress', customer)

export const getCarrierWayList = (customer: { buyersId: string }) =>
  $_http.get<ReturnCarrierWayVo[]>('orderReturnTask/getCarrierWayList', customer)

export const refundOrderTaskEmployee = (query: PageQuery<{ purchaserCode: string }>) =>
  $_http.post<PageResult<ReturnTaskEmployeeVo>>('orderReturnTask/refundOrderTaskEmployee', query)

/** A customer's sales documents with what can go back. */
export const pageOrderReturnTaskProduct = (query: PageQuery<ReturnSalesCondition>) =>
  $_http.post<PageResult<ReturnSalesOrderVo>>('orderReturnTask/pageOrderReturnTaskProduct', query)

/** The user's own drafts, the newest first. */
export const findOrderReturnTaskDraftList = () =>
  $_http.post<ReturnTaskDraft[]>('orderReturnTask/findOrderReturnTaskDraftList')

export const removeOrderReturnTaskDraft = (draft: { orderReturnTaskDraftId: string }) =>
  $_http.get('orderReturnTask/removeOrderReturnTaskDraft', draft)

export const addOrderReturnTaskDraft = (task: Partial<ReturnTaskSaveVo>) =>
  $_http.post<{ orderReturnTaskId: string }>('orderReturnTask/addOrderReturnTaskDraft', task, { needsData: true })

/** Also answers when the task was not accepted; then it has been kept as a draft. */
export const addOrderReturnTask = (task: ReturnTaskSaveVo) =>
  $_http.post<ReturnTaskPromptVo>('orderReturnTask/addOrderReturnTask', task)
