/** Why a call was held back or cut off without an answer the caller could use. Pages need not speak of it. */
export class CallDropped extends Error {
  constructor(
    readonly reason: 'already in flight' | 'no session' | 'session ended',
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
  abort: () => void
}

const running = new Map<Call, Promise<void>>()

/** Holds a call back while its page still waits for an answer of the same path. */
export function refuseSecond({ path, asker }: Omit<Call, 'abort'>) {
  for (const [call, ended] of running) {
    if (call.path === path && call.asker === asker)
      throw new CallDropped('already in flight', ended)
  }
}

/** A page asks a path only once at a time; when another part of it, such as another tab, is asking, it is waited for. */
export async function inTurn<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  try {
    return await ask()
  }
  catch (reason) {
    if (!(reason instanceof CallDropped) || !reason.freeAgain)
      throw reason
    await reason.freeAgain
    return inTurn(ask)
  }
}

export function enterInFlight(call: Call) {
  let end = () => {}
  running.set(call, new Promise((resolve) => { end = resolve }))
  return {
    leave() {
      running.delete(call)
      end()
    },
    /** Whether the call was aborted with all others. */
    isCutOff: () => !running.has(call),
  }
}

export function abortAllRequests(): true {
  const aborted = [...running.keys()]
  running.clear()
  aborted.forEach(call => call.abort())
  return true
}
