import { watch } from 'vue'
import { CallDropped, changesEnded, inTurn } from '../request/in-flight'
import { bindManner, currentManner, inManner, quietly } from '../request/manner'
import { askAndClassify, customerKey, userKey } from '../request/for-whom'
import { store } from '../store'

/**
 * For what is asked again and again. A call with the same question joins the running one, unless something has been changed
 * on the server since; a call with another question ends it, and then only the newest is sent. Whoever asked before gets
 * nothing. `again` is called when the answer was for the served customer and he has changed.
 */
export function latestWins<Question, Answer extends object>(ask: (question: Question) => Promise<Answer>, again?: () => void) {
  let running: { key: string, answer: Promise<Answer>, calls: AbortController } | undefined
  let newest = ''
  /** Who asked for the served customer's data, if that is what was asked. */
  let askedBy: string | undefined

  function begin(key: string, question: Question) {
    const calls = new AbortController()
    const askNow = () => inTurn(() => ask(question))
    const { answer, isForCustomer } = askAndClassify(() => inManner({ unwanted: calls.signal }, askNow))
    askedBy = isForCustomer ? userKey.value : undefined
    return running = { key, calls, answer: answer.finally(() => { running = undefined }) }
  }

  if (again) {
    watch(customerKey, () => {
      // With another user or organisation, all pages are about to close.
      if (askedBy !== userKey.value)
        return
      // When the served customer was refused, nobody is served now, and the server may refuse this question, too. The user
      // has just been told why.
      if (store.selectCustomer || store.currentNaturalPerson)
        again()
      else
        quietly(again)
    })
  }

  return async (question: Question): Promise<Answer | undefined> => {
    const beginNow = bindManner(begin)
    const { unwanted } = currentManner()
    const key = `${customerKey.value} ${changesEnded()} ${JSON.stringify(question)}`
    newest = key
    // Also one that was on its way before: the next try need not wait for it.
    unwanted?.addEventListener('abort', () => running?.key === key && running.calls.abort(unwanted.reason))
    // One that has been ended may still be waiting for its turn.
    while (running && (running.key !== key || running.calls.signal.aborted)) {
      running.calls.abort(new CallDropped('cut off'))
      await running.answer.catch(() => {})
      if (newest !== key)
        return undefined
    }
    try {
      const answer = await (running ?? beginNow(key, question)).answer
      return newest === key ? answer : undefined
    }
    catch (reason) {
      if (newest === key)
        throw reason
    }
  }
}
