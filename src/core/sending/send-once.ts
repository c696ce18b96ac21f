import type { Look, Sent } from './lost-answer'
import type { Doubt } from '../storage'
import { ref } from 'vue'
import { noteAccepted, useBackCloses } from '@/platform/pages'
import { pageAddress } from '@/platform/pages/address'
import { platform } from '@/platform/phone/device'
import { tellInDoubt } from './in-doubt'
import { findOutcome, timeToFinish } from './lost-answer'
import { usePage } from '../navigation'
import { isRefusal, missingLicenceOf } from '../request/answer-rules'
import { CallDropped, NeverSent } from '../request/in-flight'
import { serverNow } from '../request/server-clock'
import { forgetTry, formerTry, keepTry } from './tries'
import { $_msg } from '../util/toast'

/*
 * `useSendOnce` sends what must not be done twice, such as an order or a return.
 *
 * When the line breaks, nobody knows whether the server has done it: perhaps only its answer got lost. If the app said that it
 * had failed, the user would send it again, and the customer would get his goods twice. So the app never guesses. It finds out
 * in one of two ways:
 *
 * - The page gives a `look`: a question to the server that shows whether it is there (`lost-answer.ts`).
 * - Where no question can show it, the page names by `inDoubt` where the user sees it himself. He is led there (`in-doubt.ts`).
 *
 * The phone remembers each such try under a name until its outcome is known (`tries.ts`), for the app may be ended meanwhile.
 * With a `look`, the next try of the same name first looks for the former one. With `inDoubt`, the user is led to that page
 * when he opens the app again.
 */

/** How the user hears that it has been accepted: one of these. */
interface Words<Answer> {
  success?: string
  /** The page itself shows the result. This is said only to a user who has left it and does not come back. */
  elsewhere?: (answer: Answer) => string
}

interface Wishes<Answer, Clue> extends Words<Answer> {
  /** Finds out whether it has arrived, after a lost answer and before the next try. */
  look?: Look<Answer, Clue>
  /** Given to the look, to tell this one from others like it: for example, how many there were before. */
  clue?: Clue
  /** The name of the try. Usually that is the page's address; it needs its own where another page may send the same. */
  about?: string
  /** In place of a look: where the user sees whether it has arrived. */
  inDoubt?: Doubt
}

const formerHasArrived = {
  title: '上次提交已成功',
  content: '为避免重复，这次没有再提交。请核对，确有需要时可再次提交。',
  confirmText: '知道了',
  cancelText: '再次提交',
  mustAnswer: true,
}

/** Whether the server has certainly not done it: it has refused, or was never asked. */
const isUndone = (reason: unknown) =>
  isRefusal(reason) || reason instanceof NeverSent || (reason instanceof CallDropped && reason.reason !== 'cut off')

/** Gives the function that sends one thing at a time from this page. */
export function useSendOnce() {
  const page = usePage()
  let isBusy = false
  /** The way back does nothing while this is true. */
  const isHeld = ref(false)
  useBackCloses(() => isHeld.value, () => {})

  /** Keeps the user on the page until the answer comes. */
  function hold<Answer>(answer: Promise<Answer>): Promise<Answer> {
    isHeld.value = true
    const title = ref('加载中')
    page.after(8000, () => { title.value = '网络较慢，正在提交，请勿关闭' })
    return page.behindMask(answer, title).finally(() => { isHeld.value = false })
  }

  /** Says that it has been accepted; where the page has no words for that, `otherwise`. */
  async function accept<Answer>(
    answer: Answer,
    { success, elsewhere }: Words<Answer>,
    otherwise?: string,
  ): Promise<Sent<Answer>> {
    noteAccepted()
    if (elsewhere)
      void page.onceInFront(async () => true).then(isBack => isBack ? undefined : $_msg(elsewhere(answer), 3000))
    else
      void $_msg(success ?? otherwise)
    // On a closed page the caller does nothing more. On an open one he goes on at once: a tap that came between would find the
    // page as it was, with its button.
    if (page.isClosed())
      await new Promise(() => {})
    return { outcome: 'accepted', answer }
  }

  /** Tells the user what a look has found. */
  async function tellFound<Answer>(found: Sent<Answer>, words: Words<Answer>): Promise<Sent<Answer>> {
    if (found.outcome === 'accepted')
      return accept(found.answer, words, '提交成功')
    if (found.outcome === 'refused')
      void $_msg('网络中断，提交未成功，请重试')
    return found
  }

  /** Looks for a former try of this name. Gives its outcome when that is all the user wants; nothing when the new one may go out. */
  async function findFormer<Answer, Clue>(name: string, wishes: Wishes<Answer, Clue>): Promise<Sent<Answer> | undefined> {
    const { look } = wishes
    const former = look && formerTry<Clue>(name)
    if (!former)
      return undefined
    const isLongAgo = serverNow() - former.sentAt > timeToFinish
    const found = await findOutcome(page, name, former, look, isLongAgo)
    if (found.outcome === 'unknown' || (found.outcome === 'accepted' && await page.dialog(formerHasArrived)))
      return found
    // The user has left the page meanwhile: he does not want the new one sent.
    return page.isClosed() ? tellFound(found, wishes) : undefined
  }

  async function send<Answer, Clue>(
    request: () => Promise<Answer>,
    name: string,
    { look, clue, inDoubt, ...wishes }: Wishes<Answer, Clue>,
  ): Promise<Sent<Answer>> {
    const mine = { sentAt: serverNow(), clue: clue as Clue, inDoubt }
    if (look || inDoubt)
      keepTry(name, mine)
    const wasOffline = platform !== 'browser' && !navigator.onLine
    try {
      const answer = await hold(request())
      forgetTry(name)
      const isLeft = look && page.isClosed() // then the page can't show any more that it was accepted
      return accept(answer, wishes, isLeft ? '提交成功' : undefined)
    }
    catch (reason) {
      // The client has told the user why. A phone that was offline all the time has sent nothing.
      if (isUndone(reason) || (wasOffline && !navigator.onLine)) {
        forgetTry(name)
        return { outcome: 'refused', missingLicence: missingLicenceOf(reason) }
      }
      if (inDoubt) {
        await tellInDoubt(page, inDoubt)
        forgetTry(name)
      }
      // A dropped call was cut off because the session or the customer changed. A look would now ask for the new one. The try
      // stays on the phone, so the next one looks for it.
      if (!look || reason instanceof CallDropped)
        return { outcome: 'unknown' }
    }
    return tellFound(await findOutcome(page, name, mine, look), wishes)
  }

  return async <Answer, Clue = unknown>(request: () => Promise<Answer>, wishes: Wishes<Answer, Clue> = {}): Promise<Sent<Answer>> => {
    // The page may have been closed while it prepared what it sends.
    if (isBusy || page.isClosed())
      return { outcome: 'refused' }
    isBusy = true
    const name = wishes.about ?? pageAddress(page.route, page.query)
    try {
      return await findFormer(name, wishes) ?? await send(request, name, wishes)
    }
    finally {
      isBusy = false
    }
  }
}
