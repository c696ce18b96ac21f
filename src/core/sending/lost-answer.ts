import type { Page } from '../navigation'
import type { Try } from '../storage'
import type { DialogOptions } from '@/platform/dialogs/dialog'
import { promiseTimeout } from '@vueuse/core'
import { Failure } from '@/platform/failure'
import { userKey } from '../request/for-whom'
import { CallDropped, inTurn } from '../request/in-flight'
import { inManner } from '../request/manner'
import { keepTry } from './tries'
import { $_msg } from '../util/toast'

/**
 * "refused": it has not been done, the user has been told and may try again. "unknown": it may have been done though no
 * answer came. Where it would do harm twice, the page says so and leads to where it can be seen.
 */
export type Sent<Answer> =
  | { outcome: 'accepted', answer: Answer }
  | { outcome: 'refused', answer?: undefined, missingLicence?: string }
  | { outcome: 'unknown', answer?: undefined }

/**
 * Asks whether the server has done what was sent, and gives what it would have answered; nothing when it has not. `sentAt`, by
 * the server's clock, and a `clue`, such as how many there were before, tell it from others like it.
 */
export type Look<Answer, Clue = unknown> = (sentAt: number, clue: Clue) => Promise<Answer | undefined>

/** The server may still be at it when the line breaks, and the network be away for a moment. */
const pauses = [500, 2000, 4000]

/** (ms) After that it is believed that nothing has arrived. */
export const serversTime = pauses.reduce((sum, pause) => sum + pause)

/** Nobody waits longer for one of them. */
const longestTry = 8000

const waiting = new Set<Page>()

/** Whether the page in front waits to hear what has become of what was sent from it. */
export const isOutcomeAwaited = () => [...waiting].some(page => page.isInFront())

/**
 * Asks after a moment what the server has now, and up to three times until it `isThere`: that it is not is believed the last
 * time only. What became of it is told by the caller.
 */
export async function askAfterLostAnswer<Answer>(
  page: Page,
  ask: () => Promise<Answer>,
  isThere: (answer: Answer) => boolean,
): Promise<Answer> {
  waiting.add(page)
  try {
    return await page.behindMask(askUntilThere(ask, isThere))
  }
  finally {
    waiting.delete(page)
  }
}

async function askUntilThere<Answer>(
  ask: () => Promise<Answer>,
  isThere: (answer: Answer) => boolean,
  [pause, ...later] = pauses,
): Promise<Answer> {
  await promiseTimeout(pause!)
  try {
    const answer = await askBriefly(ask)
    if (!later.length || isThere(answer))
      return answer
  }
  catch (reason) {
    if (!later.length || reason instanceof CallDropped)
      throw reason
  }
  return askUntilThere(ask, isThere, later)
}

/** Asks once, without a word when it fails. */
export const askBriefly = <Answer>(ask: () => Promise<Answer>): Promise<Answer> => Promise.race([
  inManner({ isQuiet: true, timeout: longestTry }, () => inTurn(ask)),
  promiseTimeout(longestTry).then(() => { throw new Failure('网络超时') }),
])

/**
 * What has become of what has been sent under a name, and has got no answer. What is missing may still come late, so it is
 * looked for again before the next try. The user is told when nobody can say.
 */
export async function findOutcome<Answer, Clue>(
  page: Page,
  name: string,
  { sentAt, clue }: Try<Clue>,
  look: Look<Answer, Clue>,
  hasHadItsTime = false,
): Promise<Sent<Answer>> {
  const user = userKey.value
  try {
    const answer = await askAfterLostAnswer(page, () => look(sentAt, clue), found => hasHadItsTime || found !== undefined)
    if (answer === undefined)
      return { outcome: 'refused' }
    keepTry(name, undefined)
    return { outcome: 'accepted', answer }
  }
  catch {
    // Who has signed out or works in another organisation by now has nothing to try again.
    if (user === userKey.value)
      void $_msg('网络中断，暂时无法确认是否提交成功，请稍后重试', 3000)
    return { outcome: 'unknown' }
  }
}

/** Says something that must be known also by who does not come back to the page; he gets no question elsewhere. */
export async function tellAlsoElsewhere(page: Page, message: DialogOptions & { content: string }): Promise<boolean> {
  const isAccepted = await page.onceInFront(() => page.dialog(message))
  if (isAccepted === undefined)
    await $_msg(message.content, 3000)
  return isAccepted ?? false
}
