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

/** For a call that is sent later: gives an `ask` that is quiet then if it is asked quietly now. */
export const bindQuietness = <Answer>(ask: () => Answer) => isQuiet ? () => quietly(ask) : ask

export const isAskedQuietly = () => isQuiet
