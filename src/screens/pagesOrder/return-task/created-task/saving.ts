import type { Task } from './task'
import type { Place } from './task-rules'
import type { ReturnTaskPromptVo, ReturnTaskSaveVo } from '@/records/after-sales/return-task'
import { addOrderReturnTask, addOrderReturnTaskDraft } from '@/api/after-sales/return-tasks'
import { events } from '@/core/events'
import { usePage } from '@/core/navigation'
import { oneAtATime } from '@/core/sending/one-at-a-time'
import { useSendOnce } from '@/core/sending/send-once'
import { serverNow } from '@/core/request/server-clock'
import { useUntilBack } from '@/core/sending/until-back'
import { $_msg } from '@/core/util/toast'
import { knownTask } from './known-task'
import { missingIn } from './task-rules'
import { tellAnswer } from './tell-answer'

interface Surroundings {
  /** Waits for photos on their way; false when one is missing. */
  uploadsArrived: () => Promise<boolean>
  showPlace: (place: Place) => void
}

/** Submits a task, or keeps it as a draft; one at a time. */
export function useTaskSaving(
  task: Task,
  drop: () => void,
  { uploadsArrived, showPlace }: Surroundings,
) {
  const page = usePage()
  const sendOnce = useSendOnce()
  /** The user has been told of failures. */
  const alone = oneAtATime((save: () => Promise<unknown>) => save().catch(() => {}))
  const untilBack = useUntilBack('已取消本次操作')

  async function takeAnswer(answer: ReturnTaskPromptVo) {
    const isAccepted = answer.isSuccess === 'Y'
    if (isAccepted)
      drop()
    else
      task.takeRefusal(answer)
    await tellAnswer(page, answer, '保存成功')
    if (!isAccepted)
      return
    events.emit('returanTaskRefresh')
    page.leave()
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
    await untilBack(task.offersKnown)
    return mayBeSent() && uploadsArrived()
  }

  /**
   * Brings the form up to date with what the server has of the task. False when it has been submitted: elsewhere, or by a
   * try whose answer got lost.
   */
  async function isOpen() {
    const { draft, submitted } = await untilBack(() => knownTask(task.draft()))
    if (!submitted) {
      task.form.orderReturnTaskId = draft
      return true
    }
    if (task.isUnsaved)
      await page.dialog({ title: '上次提交已成功', content: '之后修改的内容没有提交，请核对。', confirmText: '知道了', showCancel: false })
    await takeAnswer(submitted)
    return false
  }

  /**
   * Saves the draft and returns its number. When the answer got lost, the draft is looked for: otherwise the next try would
   * save a second one.
   */
  async function keepDraft(): Promise<string | undefined> {
    const content = task.content()
    task.sentAt = serverNow()
    const { answer } = await sendOnce(async () => (await addOrderReturnTaskDraft(content)).data.orderReturnTaskId, {
      look: content.orderReturnTaskId ? undefined : async () => (await knownTask(task.draft())).draft,
      elsewhere: () => '退货任务已存为草稿',
    })
    if (answer)
      task.takeDraftNumber(answer)
    return answer
  }

  /** Nobody can fetch goods from an address that never came. The user may still bring them himself. */
  async function isPlaceKnown() {
    if (task.addresses.state !== 'failed' || task.content().deliveryAddressId)
      return true
    showPlace('customer')
    return page.dialog({ title: '提示', content: '取货地址加载失败，提交的任务将没有取货地址，是否继续？', confirmText: '继续提交' })
  }

  async function submit() {
    if (!await isReady(isComplete) || !await isOpen() || !await isPlaceKnown())
      return
    // A draft is saved first: under its number the task is submitted only once, however often it is sent.
    if (task.isUnsaved && !await keepDraft())
      return
    const content = task.content() as ReturnTaskSaveVo // nothing is missing
    const { outcome, answer } = await sendOnce<ReturnTaskPromptVo>(async () => (await addOrderReturnTask(content)).data, {
      look: async () => (await knownTask(content)).submitted,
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
    if (await isReady() && await isOpen() && await keepDraft())
      void $_msg('保存草稿成功')
  }

  return { isSaving: alone.isRunning, submit: () => alone(submit), saveDraft: () => alone(saveDraft) }
}
