import type { Task } from './task'
import type { UnsentForms } from '@/core/storage'
import { findOrderReturnTaskDetail } from '@/api/after-sales/return-tasks'
import { useUnsavedOfPage } from '@/components/popups/unsaved'
import { askToGoOn } from '@/core/form-start'
import { askBriefly } from '@/core/lost-answer'
import { usePage } from '@/core/navigation'
import { isRefusal } from '@/core/request/answer-rules'
import { unsentForm, useUnsentForm } from '@/core/unsent-form'
import { $_msg } from '@/core/util/toast'

/** A task is sent under the number of its draft, which the server knows: it has done something with it since, or not. */
export const isSubmitted = (orderReturnTaskId: string): Promise<boolean> => findOrderReturnTaskDetail({ orderReturnTaskId }).then(
  ({ data }) => Boolean(data.operateList?.length),
  (reason) => {
    if (isRefusal(reason))
      return false // deleted elsewhere
    throw reason
  },
)

/** Goes on with a task that was cut off, and keeps the present one until it is submitted or the salesman leaves it. */
export function useUnsentTask(task: Task) {
  const page = usePage()
  const restored = unsentForm('returnTask')
  const { drop } = useUnsentForm('returnTask', () => task.isBegun ? task.draft() : undefined)
  useUnsavedOfPage(() => task.isUnsaved, drop)

  async function takeUp({ buyersNm = '', orderReturnTaskId: id }: UnsentForms['returnTask']) {
    const isDone = id ? await page.behindMask(askBriefly(() => isSubmitted(id))).catch(() => undefined) : false
    if (isDone)
      void $_msg(`${buyersNm}的退货任务已提交成功`)
    const question = `上次${buyersNm && `为${buyersNm}`}填写的退货任务${isDone === undefined ? '可能已经提交，现在无法确认' : '尚未提交'}。`
    if (!isDone && await askToGoOn(page, question, { anew: '新建任务' }) !== false)
      return
    drop()
    await page.reopen()
  }

  if (restored) {
    task.takeDraft(restored)
    void takeUp(restored)
  }

  return { restored, drop }
}
