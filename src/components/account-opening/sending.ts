import { ref } from 'vue'
import { events } from '@/core/events'
import { usePage } from '@/core/navigation'
import { $_msg } from '@/core/util/toast'
import { behindMask } from '@/platform/loading'
import { useBackCloses } from '@/platform/pages'

interface Sending<Data> {
  request: () => Promise<{ data: Data }>
  /** Said after the success, with a moment to read it. */
  success?: string
  then: (data: Data) => unknown
}

/** Shows the customer lists anew, also when the answer was lost: the application may have arrived. */
export const asApplication = <Answer>(request: Promise<Answer>): Promise<Answer> =>
  request.finally(() => events.emit('applicationUpdate'))

/** Sends one thing at a time. After a failure, of which the user has been told, it can be sent again. */
export function useSending() {
  const page = usePage()
  const isSending = ref(false)
  // Whoever left now would not learn what has become of it.
  useBackCloses(() => isSending.value, () => {})

  return async <Data>({ request, success, then }: Sending<Data>) => {
    if (isSending.value)
      return
    isSending.value = true
    try {
      const { data } = await behindMask(request())
      void $_msg(success)
      page.after(success ? 500 : 0, () => {
        isSending.value = false
        then(data)
      })
    }
    catch {
      isSending.value = false
    }
  }
}
