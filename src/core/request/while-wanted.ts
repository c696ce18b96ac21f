import { until } from '@vueuse/core'
import { CallDropped } from './in-flight'
import { inManner } from './manner'

/**
 * For what is only asked, or fetched to be shared. Once it `isWanted` no more, such as when its panel has been closed, it
 * gives nothing at once, and its calls end: the next try need not wait for them.
 */
export function whileWanted<Answer>(isWanted: () => boolean, ask: () => Promise<Answer>): Promise<Answer | undefined> {
  const calls = new AbortController()
  const givenUp = until(isWanted).toBe(false, { flush: 'sync' }).then(() => {
    calls.abort(new CallDropped('cut off'))
    return undefined
  })
  return Promise.race([inManner({ unwanted: calls.signal }, ask), givenUp])
}
