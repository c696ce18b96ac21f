import { promiseTimeout } from '@vueuse/core'
import { Failure } from '@/platform/failure'

/** On a slow line the answer to an earlier try may come first: it counts, too. */
const firstOf = <Answer>(tries: Promise<Answer>[]): Promise<Answer> =>
  Promise.any(tries).catch(({ errors }: AggregateError) => Promise.reject(errors.at(-1)))

const tooLate = () => new Failure('网络超时，请稍后再试')

/** (ms) How long each try may take, and the pauses between the tries. */
const longestTry = 8000
const pauses = [500, 2000]

/** For what must arrive, and may safely be said twice. */
export async function sendUntilAnswered<Answer>(
  send: () => Promise<Answer>,
  signal: AbortSignal,
  [pause, ...later] = pauses,
  earlier: Promise<Answer>[] = [],
): Promise<Answer> {
  const tries = [...earlier, send()]
  const isLate = promiseTimeout(longestTry).then(() => { throw tooLate() })
  try {
    return await Promise.race([firstOf(tries), isLate])
  }
  catch (reason) {
    if (pause === undefined || signal.aborted)
      throw reason
    const isOver = promiseTimeout(pause)
    const answer = await Promise.race([isOver, firstOf(tries).catch(() => isOver)])
    signal.throwIfAborted()
    return answer ?? sendUntilAnswered(send, signal, later, tries)
  }
}

/**
 * A question has its minute, for some figures take the server long. Every 20 seconds it is asked once more beside the first: the
 * line may have lost that one, and be fine again.
 */
export async function askPatiently<Answer>(
  send: () => Promise<Answer>,
  signal: AbortSignal,
  earlier: Promise<Answer>[] = [],
): Promise<Answer> {
  const tries = [...earlier, send()]
  const answer = await Promise.race([firstOf(tries), promiseTimeout(20_000)])
  signal.throwIfAborted()
  if (answer)
    return answer
  if (tries.length === 3)
    throw tooLate()
  return askPatiently(send, signal, tries)
}
