import type { Look, Sent } from './lost-answer'
import type { Page } from '../navigation'
import type { Doubt } from '../storage'
import { ref } from 'vue'
import { useBackCloses } from '@/platform/pages'
import { pageAddress } from '@/platform/pages/address'
import { platform } from '@/platform/phone/device'
import { tellInDoubt } from './in-doubt'
import { findOutcome, serversTime } from './lost-answer'
import { usePage } from '../navigation'
import { isRefusal, missingLicenceOf } from '../request/answer-rules'
import { userKey } from '../request/for-whom'
import { CallDropped, NeverSent } from '../request/in-flight'
import { serverNow } from '../request/server-clock'
import { formerTry, keepTry } from './tries'
import { $_msg } from '../util/toast'

/** How the user hears that it has been accepted. */
interface Words<Answer> {
  success?: string
  /** Said in its place, to who does not come back to the page that would have shown what the answer means. */
  elsewhere?: (answer: Answer) => string
}

interface Wishes<Answer, Clue> extends Words<Answer> {
  /** A lost answer is looked for at once, and again before the next try: then it can safely be sent until it has arrived. */
  look?: Look<Answer, Clue>
  /** What the look compares with. */
  clue?: Clue
  /** Names what would do harm twice, such as an order for these goods: the next try may come from another page. */
  about?: string
  /** What can't be looked for must not simply be sent again: the user is led to where he sees whether it has arrived. */
  inDoubt?: Doubt
}

const onlyFormer = {
  title: '上次提交已成功',
  content: '为避免重复，这次没有再提交。请核对，确有需要时可再次提交。',
  confirmText: '知道了',
  cancelText: '再次提交',
  mustAnswer: true,
}

/** Whether the server has certainly not done what has failed so: it has refused, or has never been asked. */
const isUndone = (reason: unknown) =>
  isRefusal(reason) || reason instanceof NeverSent || (reason instanceof CallDropped && reason.reason !== 'cut off')

/** What takes long must not look frozen. */
function sendingTitle(page: Page) {
  const title = ref('加载中')
  page.after(8000, () => { title.value = '网络较慢，正在提交，请勿关闭' })
  return title
}

/** Sends one thing at a time. */
export function useSendOnce() {
  const page = usePage()
  let isBusy = false
  /** The user's way back does nothing then. While a lost answer is looked for he may leave, and is told where he is. */
  const isHeld = ref(false)
  useBackCloses(() => isHeld.value, () => {})

  function hold<Answer>(answer: Promise<Answer>): Promise<Answer> {
    isHeld.value = true
    return page.behindMask(answer, sendingTitle(page)).finally(() => { isHeld.value = false })
  }

  /** Says so, `otherwise` where the page has no word for it. Nothing follows on a page that has been closed meanwhile. */
  async function accept<Answer>(
    answer: Answer,
    { success, elsewhere }: Words<Answer>,
    otherwise?: string,
  ): Promise<Sent<Answer>> {
    if (elsewhere)
      void page.onceInFront(async () => true).then(isBack => isBack ? undefined : $_msg(elsewhere(answer), 3000))
    else
      void $_msg(success ?? otherwise)
    await new Promise<void>(resolve => page.after(0, resolve))
    return { outcome: 'accepted', answer }
  }

  /** Tells what has become of something whose answer got lost. */
  async function conclude<Answer>(found: Sent<Answer>, words: Words<Answer>): Promise<Sent<Answer>> {
    if (found.outcome === 'accepted')
      return accept(found.answer, words, '提交成功')
    if (found.outcome === 'refused')
      void $_msg('网络中断，提交未成功，请重试')
    return found
  }

  /** What has become of a former try, be it from another page; nothing when this one can go out. */
  async function findFormer<Answer, Clue>(name: string, wishes: Wishes<Answer, Clue>): Promise<Sent<Answer> | undefined> {
    const { look } = wishes
    const former = look && formerTry<Clue>(name)
    if (!former)
      return undefined
    const found = await findOutcome(page, name, former, look, serverNow() - former.sentAt > serversTime)
    if (found.outcome === 'unknown' || (found.outcome === 'accepted' && await page.dialog(onlyFormer)))
      return found
    // Who has left meanwhile does not send it any more.
    return page.isClosed() ? conclude(found, wishes) : undefined
  }

  async function send<Answer, Clue>(
    request: () => Promise<Answer>,
    name: string,
    { look, clue, inDoubt, ...wishes }: Wishes<Answer, Clue>,
  ): Promise<Sent<Answer>> {
    const mine = { sentAt: serverNow(), clue: clue as Clue, inDoubt }
    // The app may be ended before the answer comes.
    if (look || inDoubt)
      keepTry(name, mine)
    const user = userKey.value
    const wasOffline = platform !== 'browser' && !navigator.onLine
    try {
      const answer = await hold(request())
      keepTry(name, undefined)
      return accept(answer, wishes, look && page.isClosed() ? '提交成功' : undefined)
    }
    catch (reason) {
      // Offline nothing has left the phone, as the client has said.
      if (isUndone(reason) || (wasOffline && !navigator.onLine)) {
        keepTry(name, undefined)
        return { outcome: 'refused', missingLicence: missingLicenceOf(reason) }
      }
      if (inDoubt) {
        await tellInDoubt(page, inDoubt)
        keepTry(name, undefined)
      }
      const isCutOff = reason instanceof CallDropped
      if (look && isCutOff && user === userKey.value)
        void $_msg('服务的客户已更换，之前的提交可能已经成功，请核对', 3000)
      if (!look || isCutOff)
        return { outcome: 'unknown' }
    }
    return conclude(await findOutcome(page, name, mine, look), wishes)
  }

  return async <Answer, Clue = unknown>(request: () => Promise<Answer>, wishes: Wishes<Answer, Clue> = {}): Promise<Sent<Answer>> => {
    // Who left the page while something was looked up for it wants nothing done any more.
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
