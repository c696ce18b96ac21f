import { shownLoading } from '@/platform/dialogs/loading'
import { pageStack } from '@/platform/pages'
import { $_msg, mention, sayBelow } from '../util/toast'
import { isSilent } from './quietly'

/**
 * Tells why a call has failed; made before it is sent. Who has left the page hears nothing of its questions. A failed question
 * never covers what is still being said, such as what has become of a change; a refusal is added below it.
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
