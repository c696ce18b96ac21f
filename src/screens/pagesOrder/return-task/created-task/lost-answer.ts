import type { OrderReturnTaskVo, ReturnTaskDraft, ReturnTaskPromptVo, SentReturnTask } from '@/records/after-sales/return-task'
import { findOrderReturnTaskDetail, findOrderReturnTaskDraftList, pageOrderReturnTask } from '@/api/after-sales/return-tasks'
import { inTurn } from '@/core/request/in-flight'
import { bindManner } from '@/core/request/manner'

type Ask = typeof inTurn

/** What the server has answered; a draft that was looked up says which photos it has. */
export type LostAnswer = ReturnTaskPromptVo & Pick<OrderReturnTaskVo, 'picUrl'>

/** A task that had no number when it was sent is known by its return code, which only the details say. */
async function findAmong(tasks: ReturnTaskDraft[], sent: SentReturnTask, ask: Ask): Promise<OrderReturnTaskVo | undefined> {
  const isAlike = (task: ReturnTaskDraft) =>
    sent.orderReturnTaskId ? task.orderReturnTaskId === sent.orderReturnTaskId : task.buyersNm === sent.buyersNm
  for (const { orderReturnTaskId } of tasks.filter(isAlike)) {
    const { data } = await ask(() => findOrderReturnTaskDetail({ orderReturnTaskId }))
    if (data.returnCode === sent.returnCode)
      return data
  }
}

/** What the server has answered to a submission; nothing when that has not arrived. It is among the user's newest tasks. */
export async function lostAnswer(sent: SentReturnTask): Promise<LostAnswer | undefined> {
  const ask: Ask = bindManner(inTurn)
  const { data: { records } } = await ask(() => pageOrderReturnTask({
    pageNum: 1,
    pageSize: 10,
    condition: { searchProduct: '', searchBuyers: sent.buyersNm, returnStatCode: 'ALL', isMyCreate: 'Y' },
  }))
  const submitted = await findAmong(records, sent, ask)
  if (submitted)
    return { ...submitted, isSuccess: 'Y' }
  if (sent.orderReturnTaskId)
    return
  // What it has not accepted it has kept as a draft, and says why when that is sent.
  const { data: drafts } = await ask(findOrderReturnTaskDraftList)
  const draft = await findAmong(drafts ?? [], sent, ask)
  return draft && { isSuccess: 'N', isPrompt: 'N', orderReturnTaskId: draft.orderReturnTaskId, picUrl: draft.picUrl ?? '' }
}
