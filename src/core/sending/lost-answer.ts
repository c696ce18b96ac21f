import type { Page } from '../navigation'
import type { Try } from '../storage'
import type { DialogOptions } from '@/platform/dialogs/dialog'
import { promiseTimeout } from '@vueuse/core'
import { Failure } from '@/platform/failure'
import { CallDropped, inTurn, letGo } from '../request/in-flight'
import { quietly } from '../request/quietly'
import { forgetTry } from './tries'
import { $_msg } from '../util/toast'

/**
 * What has become of something that was sent. "refused": it has not been done; the user has been told and may try again.
 * "unknown": no answer came, and it may have been done all the same.
 */
export type Sent<Answer> =
  | { outcome: 'accepted', answer: Answer }
  | { outcome: 'refused', answer?: undefined, missingLicence?: string }
  | { outcome: 'unknown', answer?: undefined }

/**
 * Asks the server's records for what was sent, and gives what the lost answer would have said; nothing when it is not there.
 * The time of sending, by the server's clock, and the clue that the sender gave tell it from others like it.
 */
export type Look<Answer, Clue = unknown> = (sentAt: number, clue: Clue) => Promise<Answer | undefined>

/** (ms) The pause before each look: the server may still be working on what was sent when the line breaks. */
const pauses = [500, 2000, 4000]

/**
 * (ms) The server finishes what it has received within this time, also when the line has broken. What it does not have by then has
 * not arrived.
 */
export const timeToFinish = pauses.reduce((sum, pause) => sum + pause)

/** (ms) Nobody waits longer for one look. */
const longestTry = 8000

const waiting = new Set<Page>()

/** Whether the page in front is looking for something whose answer got lost. The user may leave it: he reads the result elsewhere. */
export const isOutcomeAwaited = () => [...waiting].some(page => page.isInFront())

/**
 * Asks the server what it has now: up to three times, until `isThere` finds in the answer what was sent. Gives the last answer. The
 * caller tells the user what that means.
 */
export async function askAfterLostAnswer<Answer>(
  page: Page,
  ask: () => Promise<Answer>,
  isThere: (answer: Answer) => boolean,
): Promise<Answer> {
  async function askUntilThere([pause, ...later] = pauses): Promise<Answer> {
    await promiseTimeout(pause!)
    try {
      const answer = await askBriefly(page, ask)
      if (!later.length || isThere(answer))
        return answer
    }
    catch (reason) {
      if (!later.length || reason instanceof CallDropped)
        throw reason
    }
    return askUntilThere(later)
  }

  waiting.add(page)
  try {
    return await page.behindMask(askUntilThere())
  }
  finally {
    waiting.delete(page)
  }
}

/** Asks once, for eight seconds at most. A user who waits on the page is not told of a failure: the caller sees to that. */
export function askBriefly<Answer>(page: Page, ask: () => Promise<Answer>): Promise<Answer> {
  const answer = new Promise<Answer>((resolve, reject) => {
    const timer = setTimeout(() => {
      reject(new Failure('网络超时'))
      letGo(page)
    }, longestTry)
    inTurn(ask).finally(() => clearTimeout(timer)).then(resolve, reject)
  })
  return quietly(answer, page.isInFront)
}

/**
 * Looks for something that was sent and whose answer got lost. "refused" means here that the server does not have it. It may still
 * arrive late, so the phone goes on remembering it, and the next try looks again. The user is told here only when the looks fail,
 * too. One look is enough for what was sent long ago.
 */
export async function findOutcome<Answer, Clue>(
  page: Page,
  name: string,
  { sentAt, clue }: Try<Clue>,
  look: Look<Answer, Clue>,
  isLongAgo = false,
): Promise<Sent<Answer>> {
  try {
    const answer = await askAfterLostAnswer(page, () => look(sentAt, clue), found => isLongAgo || found !== undefined)
    if (answer === undefined)
      return { outcome: 'refused' }
    forgetTry(name)
    return { outcome: 'accepted', answer }
  }
  catch (reason) {
    // A look is dropped when the user has signed out or serves somebody else: then he has nothing to try again.
    if (!(reason instanceof CallDropped))
      void $_msg('网络中断，暂时无法确认是否提交成功，请稍后重试', 3000)
    return { outcome: 'unknown' }
  }
}

/** Says something in a dialog on the page. A user who has left the page reads it as a short notice where he is. */
export async function tellAlsoElsewhere(page: Page, message: DialogOptions & { content: string }): Promise<boolean> {
  const isAccepted = await page.onceInFront(() => page.dialog(message))
  if (isAccepted === undefined)
    await $_msg(message.content, 3000)
  return isAccepted ?? false
}
