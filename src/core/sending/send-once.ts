import type { Look, Sent } from './lost-answer'
import type { Page } from '../navigation'
import { ref } from 'vue'
import { useBackCloses } from '@/platform/pages'
import { platform } from '@/platform/phone/device'
import { findOutcome, notArrived, serversTime } from './lost-answer'
import { usePage } from '../navigation'
import { isRefusal, missingLicenceOf } from '../request/answer-rules'
import { userKey } from '../request/for-whom'
import { CallDropped } from '../request/in-flight'
import { serverNow } from '../time/server-clock'
import { $_msg } from '../util/toast'

interface Wishes<Answer> {
  /** Said when it has been accepted, with a moment to read it. */
  success?: string
  /** Said in its place, to who does not come back to the page that would have shown what the answer means. */
  elsewhere?: (answer: Answer) => string
  /** A lost answer is looked for at once, and again before the next try: then it can safely be sent until it has arrived. */
  look?: Look<Answer>
  /** Names what would do harm twice, such as an order for these goods: the next try may come from another page. */
  about?: string
  /** How many there were before, for a look that counts. */
  before?: number
}

/** What may have arrived though no answer came, by its name, and what a look for it compares with. */
const tries = new Map<string | symbol, { since: number, before: number, lost: number }>()

const onlyFormer = {
  title: '上次提交已成功',
  content: '为避免重复，这次没有再提交。请核对，如仍需提交，请重新操作。',
  confirmText: '知道了',
  showCancel: false,
}

/** What takes long must not look frozen. */
function sendingTitle(page: Page) {
  const title = ref('加载中')
  page.after(8000, () => { title.value = '网络较慢，正在提交，请勿关闭' })
  return title
}

/** Sends one thing at a time. */
export function useSendOnce() {
  const page = usePage()
  const here = Symbol('of this page alone')
  let isBusy = false
  /** He has been told by a question already what has arrived. */
  let hasRead = false
  /** The user's way back does nothing then. While a lost answer is looked for he may leave, and is told where he is. */
  const isHeld = ref(false)
  useBackCloses(() => isHeld.value, () => {})

  function hold<Answer>(answer: Promise<Answer>): Promise<Answer> {
    isHeld.value = true
    return page.behindMask(answer, sendingTitle(page)).finally(() => { isHeld.value = false })
  }

  async function send<Answer>(
    request: () => Promise<Answer>,
    { look, before = 0 }: Wishes<Answer>,
    name: string | symbol,
  ): Promise<Sent<Answer>> {
    const former = tries.get(name)
    const first = former ?? { since: serverNow(), before }
    if (former && look) {
      const found = await findOutcome(page, () => look(first.since, first.before), performance.now() - former.lost < serversTime)
      if (found.outcome === 'accepted')
        hasRead = Boolean(await page.dialog(onlyFormer))
      if (found.outcome !== 'refused')
        return found
      // Who has left meanwhile does not send it any more.
      if (page.isClosed()) {
        void $_msg(notArrived)
        return found
      }
    }
    const user = userKey.value
    const wasOffline = platform !== 'browser' && !navigator.onLine
    try {
      const answer = await hold(request())
      tries.delete(name)
      return { outcome: 'accepted', answer }
    }
    catch (reason) {
      const isCutOff = reason instanceof CallDropped && reason.reason === 'cut off'
      if (isRefusal(reason) || (reason instanceof CallDropped && !isCutOff))
        return { outcome: 'refused', missingLicence: missingLicenceOf(reason) }
      // Nothing has left the phone, as the client has said.
      if (wasOffline && !navigator.onLine)
        return { outcome: 'refused' }
      if (look && isCutOff && user === userKey.value)
        void $_msg('服务的客户已更换，之前的提交可能已经成功，请核对', 3000)
      if (!look || isCutOff)
        return { outcome: 'unknown' }
      tries.set(name, { ...first, lost: performance.now() })
      const found = await findOutcome(page, () => look(first.since, first.before))
      if (found.outcome === 'refused')
        void $_msg(notArrived)
      return found
    }
  }

  return async <Answer>(request: () => Promise<Answer>, wishes: Wishes<Answer> = {}): Promise<Sent<Answer>> => {
    // Who left the page while something was looked up for it wants nothing done any more.
    if (isBusy || page.isClosed())
      return { outcome: 'refused' }
    isBusy = true
    hasRead = false
    const { success, look, elsewhere, about } = wishes
    const name = about ? `${userKey.value} ${about}` : here
    try {
      const sent = await send(request, wishes, name)
      if (sent.outcome === 'accepted') {
        /** All that he has heard of it is that the line had broken. */
        const wasLost = tries.delete(name)
        if (elsewhere)
          void page.onceInFront(async () => true).then(isBack => isBack ? undefined : $_msg(elsewhere(sent.answer), 3000))
        else if (!hasRead)
          void $_msg(success ?? (wasLost || (look && page.isClosed()) ? '提交成功' : undefined))
        // Nothing follows on a page that has been closed meanwhile.
        const wait = new Promise<void>(resolve => page.after(success ? 500 : 0, resolve))
        await (success ? hold(wait) : wait)
      }
      return sent
    }
    finally {
      isBusy = false
    }
  }
}
