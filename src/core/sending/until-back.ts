import { onScopeDispose, shallowReactive } from 'vue'
import { useBackCloses } from '@/platform/pages'
import { usePage } from '../navigation'
import { CallDropped, letGo } from '../request/in-flight'
import { $_msg } from '../util/toast'

interface Wishes {
  title?: string
  /** (ms) Until then the way back does nothing: so soon after his tap, the user goes back by mistake. */
  backAfter?: number
}

/**
 * For what the app asks before it sends something, or fetches to be shared. It covers the page until the answer comes. But the user
 * need not wait: he can go back. That closes neither the page nor its panel. It ends the waiting, and he reads `givenUp`, which says
 * what has not been done. The function rejects then, and all questions of the page end, so that the next try need not wait for them.
 * What the page shows is asked anew by itself.
 */
export function useUntilBack(givenUp: string, { title, backAfter = 2000 }: Wishes = {}) {
  const page = usePage()
  const awaited = shallowReactive(new Set<AbortController>())
  let begun = 0

  function giveUp() {
    if (!awaited.size)
      return
    void $_msg(givenUp)
    awaited.forEach(waiting => waiting.abort(new CallDropped('cut off')))
    awaited.clear()
    letGo(page)
  }
  useBackCloses(() => awaited.size > 0, () => performance.now() - begun > backAfter && giveUp())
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
