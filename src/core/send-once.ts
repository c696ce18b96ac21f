import type { Look, Sent } from './lost-answer'
import { useBackWaits } from '@/platform/pages'
import { platform } from '@/platform/phone/device'
import { findOutcome, notArrived } from './lost-answer'
import { usePage } from './navigation'
import { isRefusal, missingLicenceOf } from './request/answer-rules'
import { CallDropped } from './request/in-flight'
import { $_msg } from './util/toast'

interface Wishes<Answer> {
  /** Said when it has been accepted, with a moment to read it. */
  success?: string
  /** A lost answer is looked for at once, and again before the next try: then it can safely be sent until it has arrived. */
  look?: Look<Answer>
}

/** Sends one thing at a time. */
export function useSendOnce() {
  const page = usePage()
  let isBusy = false
  let mayHaveArrived = false
  // While a lost answer is looked for the user may leave, and is told where he is then.
  const backWaitsFor = useBackWaits()

  async function send<Answer>(request: () => Promise<Answer>, look?: Look<Answer>): Promise<Sent<Answer>> {
    if (mayHaveArrived && look) {
      const found = await findOutcome(page, look)
      // Who has left meanwhile has been told that it was not submitted.
      if (found.outcome !== 'refused' || page.isClosed())
        return found
    }
    const wasOffline = platform !== 'browser' && !navigator.onLine
    try {
      return { outcome: 'accepted', answer: await backWaitsFor(page.behindMask(request())) }
    }
    catch (reason) {
      const isCutOff = reason instanceof CallDropped && reason.reason === 'cut off'
      if (isRefusal(reason) || (reason instanceof CallDropped && !isCutOff))
        return { outcome: 'refused', missingLicence: missingLicenceOf(reason) }
      // Nothing has left the phone, as the client has said.
      if (wasOffline && !navigator.onLine)
        return { outcome: 'refused' }
      if (!look || isCutOff)
        return { outcome: 'unknown' }
      mayHaveArrived = true
      const found = await findOutcome(page, look)
      if (found.outcome === 'refused')
        void $_msg(notArrived)
      return found
    }
  }

  return async <Answer>(request: () => Promise<Answer>, { success, look }: Wishes<Answer> = {}): Promise<Sent<Answer>> => {
    // Who left the page while something was looked up for it wants nothing done any more.
    if (isBusy || page.isClosed())
      return { outcome: 'refused' }
    isBusy = true
    try {
      const sent = await send(request, look)
      if (sent.outcome === 'accepted') {
        mayHaveArrived = false
        void $_msg(success ?? (page.isClosed() ? '提交成功' : undefined))
        // Nothing follows on a page that has been closed meanwhile.
        await new Promise<void>(resolve => page.after(success ? 500 : 0, resolve))
      }
      return sent
    }
    finally {
      isBusy = false
    }
  }
}
