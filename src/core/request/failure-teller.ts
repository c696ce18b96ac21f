import { shownLoading } from '@/platform/dialogs/loading'
import { pageStack } from '@/platform/pages'
import { $_msg, mention, sayBelow } from '../util/toast'
import { isSilent } from './quietly'

/**
 * Gives the function that tells the user why a call has failed. Make it before the call is sent: it remembers the page. A failed
 * change is always told. A failed question is not told to a user who has left the page, nor does it cover another toast, such as
 * one about a change. If the server has refused it (`isDecision`), its reason is added below that toast.
 */
export function failureTeller(isQuestion: boolean) {
  const page = pageStack.top.value
  return (reason?: string, isDecision = false) => {
    if (!isQuestion)
      void $_msg(reason)
    else if (!page?.isClosed() && !isSilent(Boolean(shownLoading.value)))
      void (isDecision ? sayBelow : mention)(reason)
  }
}
