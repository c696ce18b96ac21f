import { promiseTimeout } from '@vueuse/core'
import { Failure } from '@/platform/failure'

/** (ms) Each try has so long, and these pauses lie between them. */
const longestTry = 8000
const pauses = [500, 2000]

/** On a slow line the answer to an earlier try may come first: it counts, too. */
export async function sendUntilAnswered<Answer>(
  send: () => Promise<Answer>,
  signal: AbortSignal,
  [pause, ...later] = pauses,
  earlier: Promise<Answer>[] = [],
): Promise<Answer> {
  const tries = [...earlier, send()]
  const tooLate = promiseTimeout(longestTry).then(() => { throw new Failure('网络超时，请稍后再试') })
  try {
    return await Promise.race([Promise.any(tries), tooLate])
  }
  catch (reason) {
    if (pause === undefined || signal.aborted)
      throw reason
    const isOver = promiseTimeout(pause)
    const answer = await Promise.race([isOver, Promise.any(tries).catch(() => isOver)])
    signal.throwIfAborted()
    return answer ?? sendUntilAnswered(send, signal, later, tries)
  }
}
