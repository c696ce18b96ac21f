/** Why a call was held back or cut off without an answer the caller could use. Pages need not speak of it. */
export class CallDropped extends Error {
  constructor(readonly reason: 'already in flight' | 'no session' | 'session ended') {
    super(reason)
  }
}

interface Running {
  path: string
  /** The page instance that asked; a page opened twice counts twice. */
  asker: number
  abort: () => void
}

const running = new Set<Running>()

export const isInFlight = (path: string, asker: number) =>
  [...running].some(call => call.path === path && call.asker === asker)

export function enterInFlight(call: Running) {
  running.add(call)
  return {
    leave: () => { running.delete(call) },
    /** Whether the call was aborted with all others. */
    isCutOff: () => !running.has(call),
  }
}

export function abortAllRequests(): true {
  const aborted = [...running]
  running.clear()
  aborted.forEach(call => call.abort())
  return true
}
