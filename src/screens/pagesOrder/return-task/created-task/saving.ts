import type { Task } from './task'
import type { Place } from './task-rules'
import type { UnsentTask } from './unsent-task'
import type { ReturnTaskPromptVo, ReturnTaskSaveVo } from '@/records/after-sales/return-task'
import { ref } from 'vue'
import { addOrderReturnTask, addOrderReturnTaskDraft, findOrderReturnTaskDetail } from '@/api/after-sales/return-tasks'
import { events } from '@/core/events'
import { usePage } from '@/core/navigation'
import { isRefusal } from '@/core/request/answer-rules'
import { tellUnknownOutcome, useSendOnce } from '@/core/send-once'
import { $_msg } from '@/core/util/toast'
import { dialog } from '@/platform/dialogs/dialog'
import { behindMask } from '@/platform/dialogs/loading'
import { messageOf, missingIn } from './task-rules'

interface Surroundings {
  /** Waits for photos on their way; false when one is missing. */
  settled: () => Promise<boolean>
  showPlace: (place: Place) => void
  /** Shows which drafts the server has. */
  showDrafts: () => Promise<void>
}

/** The number of a draft that was deleted elsewhere is no longer known. One that was submitted elsewhere still is. */
const isDeleted = (orderReturnTaskId: string) =>
  behindMask(findOrderReturnTaskDetail({ orderReturnTaskId })).then(() => false, isRefusal)

/** Submits a task, or keeps it as a draft; one at a time. */
export function useSaving(task: Task, { isSent, drop }: UnsentTask, { settled, showPlace, showDrafts }: Surroundings) {
  const page = usePage()
  const sendOnce = useSendOnce()
  const isSaving = ref(false)

  function leave() {
    events.emit('returanTaskRefresh')
    page.leave()
  }

  /** A task whose draft was deleted elsewhere counts as new. */
  async function send<Answer>(request: (content: ReturnType<Task['content']>) => Promise<Answer>) {
    const sent = await sendOnce(() => request(task.content()))
    const { orderReturnTaskId } = task.form
    if (sent.outcome !== 'refused' || !orderReturnTaskId || !await isDeleted(orderReturnTaskId))
      return sent
    delete task.form.orderReturnTaskId
    return sendOnce(() => request(task.content()))
  }

  async function takeAnswer(answer: ReturnTaskPromptVo) {
    const message = messageOf(answer)
    if (answer.isSuccess === 'Y')
      drop()
    else
      task.takeRefusal(answer)
    if (message)
      await dialog({ ...message, confirmText: '我知道了', showCancel: false })
    if (answer.isSuccess !== 'Y')
      return
    if (!message)
      void $_msg('保存成功')
    leave()
  }

  function isComplete() {
    // A draft's carrier that could not be looked up is one that the user doesn't see.
    const missing = missingIn({ ...task.settledForm, wayCode: task.carrier?.cyWayCode }, task.lines)
    if (missing) {
      showPlace(missing.place)
      void $_msg(missing.text)
    }
    return !missing
  }

  async function submit() {
    await behindMask(task.offersKnown())
    // What was there may have been taken away while photos were waited for.
    if (!isComplete() || !await settled() || !isComplete())
      return
    isSent.value = true
    const { outcome, answer } = await send(content => addOrderReturnTask(content as ReturnTaskSaveVo)) // nothing is missing
    isSent.value = outcome !== 'refused' && !answer?.data
    if (answer?.data)
      return takeAnswer(answer.data)
    if (isSent.value) {
      await tellUnknownOutcome('退货任务', '退货任务列表', '查看退货任务')
      leave()
    }
  }

  async function saveDraft() {
    if (!Object.keys(task.form).length)
      return void $_msg('请填写数据再保存草稿')
    await behindMask(task.offersKnown())
    if (!await settled())
      return
    const { outcome, answer } = await send(addOrderReturnTaskDraft)
    if (answer) {
      task.form.orderReturnTaskId = answer.data.orderReturnTaskId
      void $_msg('保存草稿成功')
    }
    // Without its number, saving once more would keep a second draft.
    else if (outcome === 'unknown' && !task.form.orderReturnTaskId) {
      await dialog({ title: '保存结果未知', content: '网络中断，草稿可能已经保存。请查看草稿箱：如已保存，请从该草稿继续；如未保存，请重新保存。', confirmText: '查看草稿', showCancel: false })
      await showDrafts()
    }
  }

  const alone = (save: () => Promise<unknown>) => async () => {
    if (isSaving.value)
      return
    isSaving.value = true
    // The user has been told of failures.
    await save().catch(() => {})
    isSaving.value = false
  }

  return { isSaving, submit: alone(submit), saveDraft: alone(saveDraft) }
}
