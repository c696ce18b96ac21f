import type { Task } from './task'
import type { UnsentForms } from '@/core/storage'
import type { ReturnTaskPromptVo, SentReturnTask } from '@/records/after-sales/return-task'
import { ref } from 'vue'
import { useUnsavedPhotosOfPage } from '@/components/photos/unsaved-photos'
import { events } from '@/core/events'
import { askToGoOn } from '@/core/form-start'
import { usePage } from '@/core/navigation'
import { askBriefly, tellAlsoElsewhere } from '@/core/lost-answer'
import { unsentForm, useUnsentForm } from '@/core/unsent-form'
import { getTime } from '@/core/util/dates'
import { $_msg } from '@/core/util/toast'
import { lostAnswer } from './lost-answer'

/** Within this time the server may still be at what was sent just before the app ended. */
const longestWork = 60_000

/** Goes on with a task that was cut off, and keeps the present one until it is submitted or the salesman leaves it. */
export function useUnsentTask(task: Task) {
  const page = usePage()
  const restored = unsentForm('returnTask')
  /** A submission that may have arrived: it is looked for before anything else is sent. */
  const sent = ref(restored?.sent)
  const { drop } = useUnsentForm('returnTask', () => task.isBegun ? { ...task.draft(), sent: sent.value } : undefined)

  useUnsavedPhotosOfPage(() => !sent.value && task.hasUnsavedPhotos, () => {
    // Who goes to see in the list whether it is there has not given it up.
    if (sent.value)
      events.emit('returanTaskRefresh')
    else
      drop()
  })

  function beginAnew() {
    drop()
    return page.reopen()
  }

  /** With another label the form has become another task, to which the number of the former one doesn't belong. */
  const isAnother = (former: SentReturnTask) => task.form.returnCode !== former.returnCode

  /** Tells what has become of the former task. False when the salesman doesn't go on with the present one at once. */
  async function partFrom(former: SentReturnTask, answer?: ReturnTaskPromptVo): Promise<boolean> {
    if (task.form.orderReturnTaskId === former.orderReturnTaskId)
      delete task.form.orderReturnTaskId
    sent.value = undefined
    const fate = answer?.isSuccess === 'Y' ? '已提交成功' : '未提交成功，请从草稿箱继续或重新创建'
    return tellAlsoElsewhere(page, {
      title: '提示',
      content: `上次为${former.buyersNm}创建的退货任务${fate}。当前任务尚未提交。`,
      confirmText: '继续',
      showCancel: false,
    })
  }

  /** True when it has arrived, and nothing is left to go on with. */
  async function lookFor(former: SentReturnTask): Promise<boolean> {
    const answer = await page.behindMask(askBriefly(() => lostAnswer(former)))
    if (!answer && Date.now() - former.time < longestWork)
      return false
    if (isAnother(former)) {
      await partFrom(former, answer)
      return false
    }
    if (answer?.isSuccess === 'Y') {
      void $_msg(`${former.buyersNm}的退货任务已提交成功`)
      await beginAnew()
      return true
    }
    if (answer)
      task.takeRefusal(answer)
    sent.value = undefined
    return false
  }

  async function ask(question: string) {
    const goesOn = await askToGoOn(page, question, { anew: '新建任务' })
    if (goesOn === false)
      await beginAnew()
    else if (goesOn === undefined && sent.value)
      events.emit('returanTaskRefresh')
  }

  async function takeUp({ buyersNm, sent: former }: UnsentForms['returnTask']) {
    if (former && await lookFor(former).catch(() => false))
      return
    await ask(former && sent.value
      ? `${getTime('MM-dd HH:mm', former.time)} 为${former.buyersNm}提交的退货任务可能已经成功，现在无法确认。`
      : `上次${buyersNm ? `为${buyersNm}` : ''}填写的退货任务尚未提交。`)
  }

  if (restored) {
    task.takeDraft(restored)
    void takeUp(restored)
  }

  return { restored, sent, drop, isAnother, partFrom }
}

export type UnsentTask = ReturnType<typeof useUnsentTask>
