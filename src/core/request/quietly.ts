let isQuiet = false

/** Nobody is told when what `ask` sends now fails: the app asks by itself, and will ask again. */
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

/** For what is sent later: as quietly as it is asked now. */
export const keepQuiet = <Answer>(ask: () => Answer) => isQuiet ? () => quietly(ask) : ask

export const isAskedQuietly = () => isQuiet
