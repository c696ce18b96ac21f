import { pageStack } from '@/platform/pages'
import { $_msg, mention, sayBelow } from '../util/toast'

/**
 * Tells why a call has failed; made before it is sent. Who has left the page hears nothing of its questions. On one that asks
 * anew after something was sent, nothing takes the place of what has become of that; what a server decides stands below it.
 */
export function failureTeller(isQuestion: boolean) {
  const page = pageStack.top.value
  return (reason?: string, isDecision = false) => {
    if (!isQuestion)
      void $_msg(reason)
    else if (!page?.isClosed())
      void (isDecision ? sayBelow : mention)(reason)
  }
}
