/** How calls are sent. It holds for those that begin at once; whoever awaits something first keeps it by `bindManner`. */
interface Manner {
  /** The user is not told when they fail. */
  isQuiet?: boolean
  /** Milliseconds after which they end without an answer, save those that have a time of their own. */
  timeout?: number
  /** Ends them: nobody waits for their answers any more. */
  unwanted?: AbortSignal
}

let manner: Manner = {}

export const currentManner = () => manner

export function inManner<Answer>(wanted: Manner, ask: () => Answer): Answer {
  const before = manner
  manner = { ...manner, ...wanted }
  try {
    return ask()
  }
  finally {
    manner = before
  }
}

/** The app asks by itself, and will ask again: the user is not told of a failure. */
export const quietly = <Answer>(ask: () => Answer) => inManner({ isQuiet: true }, ask)

/** For calls that are sent later: gives an `ask` that sends them in the manner of now. */
export function bindManner<Question extends unknown[], Answer>(ask: (...question: Question) => Answer) {
  const wanted = manner
  return (...question: Question) => inManner(wanted, () => ask(...question))
}
