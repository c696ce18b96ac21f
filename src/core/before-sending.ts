import { useBackWaits } from '@/platform/pages'
import { usePage } from './navigation'
import { $_msg } from './util/toast'

/** Whoever goes back so soon after his tap still wants what he has tapped for. */
const aMoment = 2000

/**
 * For what is asked before something is sent. Nobody has to stay for it: whoever goes back after a moment gives up what he
 * wanted, and hears so.
 */
export function useBeforeSending(givenUp: string) {
  const page = usePage()
  const backWaitsFor = useBackWaits(aMoment)
  let awaited = 0
  page.onUnload(() => awaited && $_msg(givenUp))

  return async <Answer>(answer: Promise<Answer>): Promise<Answer> => {
    awaited++
    try {
      return await backWaitsFor(answer)
    }
    finally {
      awaited--
    }
  }
}
