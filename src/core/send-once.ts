import { ref } from 'vue'
import { behindMask } from '@/platform/loading'
import { useBackCloses } from '@/platform/pages'
import { usePage } from './navigation'
import { isRefusal } from './request/answer-rules'
import { CallDropped } from './request/in-flight'
import { $_msg } from './util/toast'

/**
 * "refused": the user has been told, and may try again. "unknown": it may have arrived though no answer came. Where it
 * would do harm twice, the page says so and leads to where it can be seen.
 */
type Sent<Answer> = { outcome: 'accepted', answer: Answer } | { outcome: 'refused' | 'unknown', answer?: undefined }

/** Sends one thing at a time. `success` is said when it has been accepted, with a moment to read it. */
export function useSendOnce() {
  const page = usePage()
  const isSending = ref(false)
  // Whoever went back now would not learn what has become of it.
  useBackCloses(() => isSending.value, () => {})

  return async <Answer>(request: () => Promise<Answer>, success?: string): Promise<Sent<Answer>> => {
    if (isSending.value)
      return { outcome: 'refused' }
    isSending.value = true
    try {
      const answer = await behindMask(request())
      void $_msg(success)
      // Nothing follows on a page that has been closed meanwhile.
      await new Promise<void>(resolve => page.after(success ? 500 : 0, resolve))
      return { outcome: 'accepted', answer }
    }
    catch (reason) {
      const wasNeverSent = reason instanceof CallDropped && reason.reason !== 'outdated'
      return { outcome: isRefusal(reason) || wasNeverSent ? 'refused' : 'unknown' }
    }
    finally {
      isSending.value = false
    }
  }
}
