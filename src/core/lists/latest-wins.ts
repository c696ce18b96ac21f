import { watch } from 'vue'
import { askForPage, CallDropped, changesEnded, inTurn } from '../request/in-flight'
import { quietly } from '../request/quietly'
import { askAndClassify, customerKey, userKey } from '../request/for-whom'
import { store } from '../store'

/**
 * For what is asked again and again. A call with the same question joins the running one, unless something has been changed
 * on the server since; a call with another question ends it, and then only the newest is sent. Whoever asked before gets
 * nothing. `again` is for what the page shows: it is called when the answer was for the served customer and he has changed.
 */
export function latestWins<Question, Answer extends object>(ask: (question: Question) => Promise<Answer>, again?: () => Promise<unknown>) {
  let running: { key: string, answer: Promise<Answer>, calls: AbortController } | undefined
  let newest = ''
  /** Who asked for the served customer's data, if that is what was asked. */
  let askedBy: string | undefined

  function begin(key: string, question: Question) {
    const calls = new AbortController()
    const answer = (again ? askForPage : inTurn)(() => {
      const { answer, isForCustomer } = askAndClassify(() => ask(question), calls.signal)
      askedBy = isForCustomer ? userKey.value : undefined
      return answer
    })
    return running = { key, calls, answer: answer.finally(() => { running = undefined }) }
  }

  if (again) {
    watch(customerKey, () => {
      // With another user or organisation, all pages are about to close.
      if (askedBy !== userKey.value)
        return
      // When the served customer was refused, nobody is served now, and the server may refuse this question, too. The user
      // has just been told why.
      const answer = again()
      if (!store.selectCustomer && !store.currentNaturalPerson)
        void quietly(answer)
    })
  }

  return async (question: Question): Promise<Answer | undefined> => {
    const key = `${customerKey.value} ${changesEnded()} ${JSON.stringify(question)}`
    newest = key
    // One that has been ended may still be waiting for its turn.
    while (running && (running.key !== key || running.calls.signal.aborted)) {
      running.calls.abort(new CallDropped('cut off'))
      await running.answer.catch(() => {})
      if (newest !== key)
        return undefined
    }
    try {
      const answer = await (running ?? begin(key, question)).answer
      return newest === key ? answer : undefined
    }
    catch (reason) {
      if (newest === key)
        throw reason
    }
  }
}
