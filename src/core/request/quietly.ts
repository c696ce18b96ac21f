let isQuiet = false

/** The user is not told when a call fails that `ask` sends at once: the app asks by itself, and will ask again. */
export function quietly<Answer>(ask: () => Answer): Answer {
  const before = isQuiet
  isQuiet = true
  try {
    return ask()
  }
  finally {
    isQuiet = before
  }
}

/** For calls that are sent later: gives an `ask` that is quiet then if it is asked quietly now. Whoever awaits something first needs it. */
export const bindQuietness = <Question extends unknown[], Answer>(ask: (...question: Question) => Answer) =>
  isQuiet ? (...question: Question) => quietly(() => ask(...question)) : ask

export const isAskedQuietly = () => isQuiet
