import type { UnsentForms } from '@/core/storage'
import type { ReturnTaskDraft, ReturnTaskPromptVo } from '@/records/after-sales/return-task'
import { findOrderReturnTaskDetail, findOrderReturnTaskDraftList, pageOrderReturnTask } from '@/api/after-sales/return-tasks'
import { inTurn } from '@/core/request/in-flight'
import { isFromThen } from '@/core/request/server-clock'

/** What the user has submitted last is among them. */
const newestOfHis = {
  pageNum: 1,
  pageSize: 50,
  condition: { searchProduct: '', searchBuyers: '', returnStatCode: 'ALL', isMyCreate: 'Y' },
} as const

/**
 * Finds out what the server has made of a task: the draft with this number, or a submitted task with the answer it was
 * given. Neither when the draft was deleted elsewhere. If the number got lost with the answer, the task is found by its
 * customer and time.
 */
export async function knownTask(
  { orderReturnTaskId: id, buyersNm, sentAt = 0 }: UnsentForms['returnTask'],
): Promise<{ draft?: string, submitted?: ReturnTaskPromptVo }> {
  if (!id && !sentAt)
    return {}
  const { data: drafts } = await inTurn(findOrderReturnTaskDraftList)
  const isLost = ({ buyersNm: customer, updateTime }: ReturnTaskDraft) =>
    (customer || undefined) === buyersNm && isFromThen(updateTime, sentAt)
  const draft = drafts?.find(draft => id ? draft.orderReturnTaskId === id : isLost(draft))
  if (draft || !id)
    return { draft: draft?.orderReturnTaskId }
  const { data: { records } } = await inTurn(() => pageOrderReturnTask(newestOfHis))
  if (!records.some(task => task.orderReturnTaskId === id))
    return {}
  const { data } = await inTurn(() => findOrderReturnTaskDetail({ orderReturnTaskId: id }))
  return { submitted: { ...data, isSuccess: 'Y' } }
}
