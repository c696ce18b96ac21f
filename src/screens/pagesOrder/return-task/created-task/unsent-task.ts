/*
 * Puts a draft left from an earlier visit back into the task at once, then asks what has become of
 * it. A submission that is known is reported; if there is none, the user is asked whether to go
 * on.
 */
import type { Task } from './task'
import type { UnsentForms } from '@/core/storage'
import { useUnsavedOfPage } from '@/components/popups/unsaved'
import { askToGoOn } from '@/core/sending/form-start'
import { askBriefly } from '@/core/sending/lost-answer'
import { usePage } from '@/core/navigation'
import { unfinished, useUnsentForm } from '@/core/sending/unsent-form'
import { knownTask } from './known-task'
import { tellAnswer } from './tell-answer'

/** Goes on with a task that was cut off, and keeps the present one until it is submitted or the salesman leaves it. */
export function useUnsentTask(task: Task) {
  const page = usePage()
  const restored = unfinished('returnTask')
  // A task that hasn't begun yields undefined, so there is no draft to keep of it.
  const { drop } = useUnsentForm('returnTask', () => task.isBegun ? task.draft() : undefined)
  useUnsavedOfPage(() => task.isUnsaved, drop)

  async function takeUp({ buyersNm = '', orderReturnTaskId }: UnsentForms['returnTask']) {
    // A failed inquiry counts as unknown, and the question below then says that the task may
    // already have been submitted.
    const known = await page.behindMask(askBriefly(page, () => knownTask({ orderReturnTaskId }))).catch(() => undefined)
    const question = `上次${buyersNm && `为${buyersNm}`}填写的退货任务${known ? '尚未提交' : '可能已经提交，现在无法确认'}。`
    // A reported submission and an answer of false both go on to the drop below; any other answer
    // returns and keeps the restored draft.
    if (known?.submitted)
      await tellAnswer(page, known.submitted, `${buyersNm}的退货任务已提交成功`)
    else if (await askToGoOn(page, question, { anew: '新建任务' }) !== false)
      return
    // Dropped before the reopening, so that a page set up anew finds no draft to restore.
    drop()
    await page.reopen()
  }

  if (restored) {
    task.takeDraft(restored)
    void takeUp(restored)
  }

  return { restored, drop }
}
