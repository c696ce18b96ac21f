/*
 * Waits for the user to close a one-button dialog when messageOf has something to say about the
 * answer; otherwise the success text goes out as a toast that isn't waited for.
 */
import type { Page } from '@/core/navigation'
import type { ReturnTaskPromptVo } from '@/records/after-sales/return-task'
import { $_msg } from '@/core/util/toast'
import { messageOf } from './task-rules'

/** Tells the user what has become of a submission. */
export async function tellAnswer(page: Page, answer: ReturnTaskPromptVo, success: string) {
  const message = messageOf(answer)
  if (message)
    await page.dialog({ ...message, confirmText: '我知道了', showCancel: false })
  else
    void $_msg(success)
}
