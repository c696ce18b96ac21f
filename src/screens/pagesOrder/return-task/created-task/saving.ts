import type { Task } from './task'
import type { Place } from './task-rules'
import type { ReturnTaskPromptVo, ReturnTaskSaveVo } from '@/records/after-sales/return-task'
import { addOrderReturnTask, addOrderReturnTaskDraft, findOrderReturnTaskDetail } from '@/api/after-sales/return-tasks'
import { useBeforeSending } from '@/core/before-sending'
import { events } from '@/core/events'
import { usePage } from '@/core/navigation'
import { oneAtATime } from '@/core/one-at-a-time'
import { isRefusal } from '@/core/request/answer-rules'
import { quietly } from '@/core/request/manner'
import { useSendOnce } from '@/core/send-once'
import { $_msg } from '@/core/util/toast'
import { messageOf, missingIn } from './task-rules'
import { isSubmitted } from './unsent-task'

interface Surroundings {
  /** Waits for photos on their way; false when one is missing. */
  uploadsArrived: () => Promise<boolean>
  showPlace: (place: Place) => void
  /** Shows which drafts the server has. */
  showDrafts: () => Promise<void>
}

/** Submits a task, or keeps it as a draft; one at a time. */
export function useSaving(
  task: Task,
  drop: () => void,
  { uploadsArrived, showPlace, showDrafts }: Surroundings,
) {
  const page = usePage()
  const sendOnce = useSendOnce()
  /** The user has been told of failures. */
  const alone = oneAtATime((save: () => Promise<unknown>) => save().catch(() => {}))
  const beforeSending = useBeforeSending('退货任务未保存')

  async function takeAnswer(answer: ReturnTaskPromptVo) {
    const message = messageOf(answer)
    if (answer.isSuccess === 'Y')
      drop()
    else
      task.takeRefusal(answer)
    if (message)
      await page.dialog({ ...message, confirmText: '我知道了', showCancel: false })
    if (answer.isSuccess !== 'Y')
      return
    if (!message)
      void $_msg('保存成功')
    events.emit('returanTaskRefresh')
    page.leave()
  }

  /** A draft that was deleted elsewhere is sent as a new one. One that was submitted elsewhere is still known. */
  async function forgetDeletedDraft() {
    const { orderReturnTaskId } = task.form
    const isDeleted = orderReturnTaskId
      && await page.behindMask(quietly(() => findOrderReturnTaskDetail({ orderReturnTaskId })).then(() => false, isRefusal))
    if (isDeleted)
      delete task.form.orderReturnTaskId
  }

  function isComplete() {
    // A draft's carrier that could not be looked up is one that the user doesn't see.
    const missing = missingIn({ ...task.checkedForm, wayCode: task.carrier?.cyWayCode }, task.lines)
    if (missing) {
      showPlace(missing.place)
      void $_msg(missing.text)
    }
    return !missing
  }

  async function isReady(mayBeSent = () => true) {
    await page.behindMask(task.offersKnown())
    return !page.isClosed() && mayBeSent() && uploadsArrived()
  }

  /** Under the number of its draft it is submitted only once, however often it is sent. */
  async function draftNumber(): Promise<string> {
    if (!task.form.orderReturnTaskId)
      task.takeDraftNumber((await addOrderReturnTaskDraft(task.content())).data.orderReturnTaskId)
    return task.form.orderReturnTaskId!
  }

  async function submit() {
    if (!await beforeSending(isReady(isComplete)))
      return
    await beforeSending(forgetDeletedDraft())
    const id = await beforeSending(page.behindMask(draftNumber()))
    const content = task.content() as ReturnTaskSaveVo // nothing is missing
    const { outcome, answer } = await sendOnce<ReturnTaskPromptVo>(async () => (await addOrderReturnTask(content)).data, {
      look: async () => await isSubmitted(id) ? { isSuccess: 'Y', isPrompt: 'N' } : undefined,
      form: content,
      elsewhere: ({ isSuccess }) => isSuccess === 'Y' ? '退货任务提交成功' : '退货任务未提交成功，请重新打开修改',
    })
    if (answer)
      await takeAnswer(answer)
    else if (outcome === 'unknown')
      events.emit('returanTaskRefresh')
  }

  async function saveDraft() {
    if (!Object.keys(task.form).length)
      return void $_msg('请填写数据再保存草稿')
    if (!await beforeSending(isReady()))
      return
    await beforeSending(forgetDeletedDraft())
    const { outcome, answer } = await sendOnce(() => addOrderReturnTaskDraft(task.content()))
    if (answer) {
      task.takeDraftNumber(answer.data.orderReturnTaskId)
      void $_msg('保存草稿成功')
    }
    // Without its number, saving once more would keep a second draft.
    else if (outcome === 'unknown' && !task.form.orderReturnTaskId) {
      await page.dialog({
        title: '保存结果未知',
        content: '网络中断，草稿可能已经保存。请查看草稿箱：如已保存，请从该草稿继续；如未保存，请重新保存。',
        confirmText: '查看草稿',
        showCancel: false,
      })
      await showDrafts()
    }
  }

  return { isSaving: alone.isRunning, submit: () => alone(submit), saveDraft: () => alone(saveDraft) }
}
