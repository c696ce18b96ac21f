import { onScopeDispose, shallowReactive } from 'vue'
import { useBackCloses } from '@/platform/pages'
import { usePage } from '../navigation'
import { CallDropped, letGo } from '../request/in-flight'
import { $_msg } from '../util/toast'

interface Wishes {
  title?: string
  /** (ms) Whoever goes back so soon after his tap still wants what he has tapped for. */
  aMoment?: number
}

/**
 * For what is asked before something is sent, or fetched to be shared. It covers the page, but nobody has to stay for it:
 * after a moment the way back ends the waiting, in place of the page or its panel, and he hears what he has `givenUp`. Then
 * it rejects, and whatever the page is asking ends: the next try need not wait for it. The choice of a customer goes through it,
 * too, and is undone then.
 */
export function useUntilBack(givenUp: string, { title, aMoment = 2000 }: Wishes = {}) {
  const page = usePage()
  const awaited = shallowReactive(new Set<AbortController>())
  let begun = 0

  function giveUp() {
    if (!awaited.size)
      return
    void $_msg(givenUp)
    awaited.forEach(waiting => waiting.abort(new CallDropped('cut off')))
    awaited.clear()
    letGo(page.id)
  }
  useBackCloses(() => awaited.size > 0, () => performance.now() - begun > aMoment && giveUp())
  page.onUnload(giveUp)
  onScopeDispose(giveUp)

  async function untilBack<Answer>(ask: (unwanted: AbortSignal) => Promise<Answer>): Promise<Answer> {
    const waiting = new AbortController()
    awaited.add(waiting)
    begun = performance.now()
    const isGivenUp = new Promise<never>((_, reject) => waiting.signal.addEventListener('abort', () => reject(waiting.signal.reason)))
    try {
      return await page.behindMask(Promise.race([isGivenUp, ask(waiting.signal)]), title)
    }
    finally {
      awaited.delete(waiting)
    }
  }

  return Object.assign(untilBack, { isAwaited: () => awaited.size > 0 })
}
