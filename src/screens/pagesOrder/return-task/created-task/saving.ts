import type { Task } from './task'
import type { Place } from './task-rules'
import type { ReturnTaskPromptVo, ReturnTaskSaveVo } from '@/records/after-sales/return-task'
import {
  addOrderReturnTask,
  addOrderReturnTaskDraft,
  findOrderReturnTaskDetail,
  findOrderReturnTaskDraftList,
} from '@/api/after-sales/return-tasks'
import { useBeforeSending } from '@/core/before-sending'
import { events } from '@/core/events'
import { usePage } from '@/core/navigation'
import { oneAtATime } from '@/core/one-at-a-time'
import { isRefusal } from '@/core/request/answer-rules'
import { quietly } from '@/core/request/manner'
import { useSendOnce } from '@/core/send-once'
import { isSince } from '@/core/server-clock'
import { $_msg } from '@/core/util/toast'
import { messageOf, missingIn } from './task-rules'
import { isSubmitted } from './unsent-task'

interface Surroundings {
  /** Waits for photos on their way; false when one is missing. */
  uploadsArrived: () => Promise<boolean>
  showPlace: (place: Place) => void
}

/** Submits a task, or keeps it as a draft; one at a time. */
export function useSaving(
  task: Task,
  drop: () => void,
  { uploadsArrived, showPlace }: Surroundings,
) {
  const page = usePage()
  const sendOnce = useSendOnce()
  const keepOnce = useSendOnce()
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

  /** Gives the number of the draft. Without it, another try would keep a second one: a lost answer is looked for. */
  async function keepDraft(): Promise<string | undefined> {
    const content = task.content()
    const { answer } = await keepOnce<{ orderReturnTaskId: string }>(async () => (await addOrderReturnTaskDraft(content)).data, {
      look: async since => (await findOrderReturnTaskDraftList()).data?.find(({ buyersNm, updateTime }) =>
        (buyersNm || undefined) === content.buyersNm && isSince(updateTime, since)),
      form: content,
      elsewhere: () => '退货任务已存为草稿',
    })
    if (answer)
      task.takeDraftNumber(answer.orderReturnTaskId)
    return answer?.orderReturnTaskId
  }

  async function submit() {
    if (!await beforeSending(isReady(isComplete)))
      return
    await beforeSending(forgetDeletedDraft())
    // Under the number of its draft it is submitted only once, however often it is sent.
    const id = task.form.orderReturnTaskId ?? await keepDraft()
    if (!id)
      return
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
    if (await keepDraft())
      void $_msg('保存草稿成功')
  }

  return { isSaving: alone.isRunning, submit: () => alone(submit), saveDraft: () => alone(saveDraft) }
}
