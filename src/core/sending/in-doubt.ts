import type { Page } from '../navigation'
import type { Doubt } from '../storage'
import { promiseTimeout } from '@vueuse/core'
import { dialog } from '@/platform/dialogs/dialog'
import { behindMask } from '@/platform/dialogs/loading'
import { $reLaunch } from '../navigation'
import { timeToFinish, tellAlsoElsewhere } from './lost-answer'
import { forgetTry } from './tries'
import { unfinished } from './unsent-form'

const question = ({ what, place, confirmText }: Doubt, why: string) => ({
  title: '提交结果未知',
  content: `${why}，${what}可能已经提交成功。请先在${place}中确认，避免重复提交。`,
  confirmText,
  showCancel: false,
})

/**
 * Tells the user that something may have been submitted, and leads him to the page where he sees whether it was. That opens
 * only once the server has had the time to finish it: if it were not there yet, he would send it again.
 */
export async function tellInDoubt(page: Page, doubt: Doubt) {
  const serverIsDone = promiseTimeout(timeToFinish)
  await tellAlsoElsewhere(page, question(doubt, '网络中断'))
  await page.behindMask(serverIsDone)
  await page.onceInFront(() => $reLaunch({ url: doubt.shownAt }))
}

/**
 * Does the same when the app was ended before an answer came. It is called after the next start, once the user is signed in.
 */
export async function tellBrokenOff() {
  const serverIsDone = promiseTimeout(timeToFinish)
  for (const [name, { inDoubt }] of Object.entries(unfinished('tries') ?? {})) {
    if (!inDoubt)
      continue
    // The session may end before he has read it. Then he reads it after the next login.
    if (!await dialog({ ...question(inDoubt, '应用已重新打开'), mustAnswer: true }))
      return
    forgetTry(name)
    await behindMask(serverIsDone)
    await $reLaunch({ url: inDoubt.shownAt })
  }
}
