import { ref } from 'vue'
import { behindMask } from '@/platform/loading'
import { useBackCloses } from '@/platform/pages'
import { isRefusal } from './request/answer-rules'
import { CallDropped } from './request/in-flight'

/**
 * For what must not be sent twice. "unknown": it may have arrived though no answer came; the page says so and leads to
 * where it can be seen, in place of inviting another try. Of a refusal the user has been told.
 */
export function useSendOnce() {
  const running = ref(0)
  // Whoever went back now would not learn what has become of it.
  useBackCloses(() => running.value > 0, () => {})

  return async (call: Promise<unknown>): Promise<'accepted' | 'refused' | 'unknown'> => {
    running.value++
    try {
      await behindMask(call)
      return 'accepted'
    }
    catch (reason) {
      const wasNeverSent = reason instanceof CallDropped && reason.reason !== 'outdated'
      return isRefusal(reason) || wasNeverSent ? 'refused' : 'unknown'
    }
    finally {
      running.value--
    }
  }
}
