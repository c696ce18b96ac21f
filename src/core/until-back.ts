import { ref } from 'vue'
import { useBackCloses, useBackWaits } from '@/platform/pages'
import { usePage } from './navigation'
import { whileWanted } from './request/while-wanted'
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

/**
 * The same where going back is asked about, or closes a panel first: a late answer would come over that question, or send
 * what has been given up. So the way back ends the waiting alone, and nothing is given.
 */
export function useUntilBack(givenUp: string) {
  const page = usePage()
  const beforeSending = useBeforeSending(givenUp)
  const isAwaited = ref(false)
  useBackCloses(() => isAwaited.value, () => {
    isAwaited.value = false
    void $_msg(givenUp)
  })

  async function untilBack<Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> {
    isAwaited.value = true
    try {
      return await beforeSending(page.behindMask(whileWanted(() => isAwaited.value, ask)))
    }
    finally {
      isAwaited.value = false
    }
  }

  return Object.assign(untilBack, { isAwaited: () => isAwaited.value })
}
