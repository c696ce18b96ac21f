import { watch } from 'vue'
import { keepQuiet } from './quietly'
import { concernsCustomer, served, standingOf } from './standing'

/** Why a call was held back or cut off without an answer the caller could use. Pages need not speak of it. */
export class CallDropped extends Error {
  constructor(
    /**
     * "outdated": it was meant for a user, an organisation or a customer who is no longer the present one, and has not
     * been sent. "cut off": it has been, so it may have arrived.
     */
    readonly reason: 'already in flight' | 'no session' | 'session ended' | 'outdated' | 'cut off',
    /** Resolves when the call that was in the way has ended. */
    readonly freeAgain?: Promise<void>,
  ) {
    super(reason)
  }
}

interface Call {
  path: string
  /** The page instance that asked; a page opened twice counts twice. */
  asker: number
  isPresent: () => boolean
  cutOff: AbortController
  ended: Promise<void>
}

const running = new Set<Call>()

/** Notes a call. It is held back while its page still waits for an answer of the same path. */
export function enterInFlight(path: string, asker: number) {
  for (const call of running) {
    if (call.path === path && call.asker === asker)
      throw new CallDropped('already in flight', call.ended)
  }
  const cutOff = new AbortController()
  let end = () => {}
  const ended = new Promise<void>((resolve) => { end = resolve })
  const call = { path, asker, isPresent: standingOf(path), cutOff, ended }
  running.add(call)
  return {
    /** Aborted when the answer would come too late. */
    signal: cutOff.signal,
    leave() {
      running.delete(call)
      end()
    },
  }
}

/** Answers for a former user, organisation or customer reach no page and no store. */
watch(served, () => {
  for (const call of [...running].filter(call => !call.isPresent())) {
    running.delete(call)
    call.cutOff.abort(new CallDropped('cut off'))
  }
}, { flush: 'sync' })

/** Resolves when the calls that now run for the served customer have ended. */
export const customersCalls = () =>
  Promise.all([...running].filter(call => concernsCustomer(call.path)).map(call => call.ended))

/** A page asks a path only once at a time; when another part of it, such as another tab, is asking, it is waited for. */
export async function inTurn<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const askLater = keepQuiet(ask)
  try {
    return await ask()
  }
  catch (reason) {
    if (!(reason instanceof CallDropped) || !reason.freeAgain)
      throw reason
    await reason.freeAgain
    return inTurn(askLater)
  }
}
