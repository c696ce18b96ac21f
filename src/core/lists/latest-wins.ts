import { inTurn } from '../request/in-flight'

/**
 * For what is asked again and again. A call with the same question joins the running one; a call with another question
 * waits for it, and then only the newest is sent. Whoever asked an older question gets nothing.
 */
export function latestWins<Question, Answer extends object>(ask: (question: Question) => Promise<Answer>) {
  let running: { key: string, answer: Promise<Answer> } | undefined
  let newest = ''

  function begin(key: string, question: Question) {
    const answer = inTurn(() => ask(question)).finally(() => { running = undefined })
    return running = { key, answer }
  }

  return async (question: Question): Promise<Answer | undefined> => {
    const key = JSON.stringify(question) ?? ''
    newest = key
    while (running && running.key !== key) {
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
