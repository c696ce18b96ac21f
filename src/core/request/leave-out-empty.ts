/**
 * The server sends null for what a record has not, or leaves it out, as it likes. Pages know only the latter, so that
 * their defaults hold for both.
 */
export function leaveOutEmpty(data: unknown) {
  if (!(data instanceof Object))
    return
  for (const [name, value] of Object.entries(data)) {
    if (value !== null)
      leaveOutEmpty(value)
    else if (!Array.isArray(data))
      delete (data as Record<string, unknown>)[name] // its type says that it may be left out
  }
}
