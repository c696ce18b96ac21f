/** Each says whether nobody hears of a failed question now, as the user sees that he waits for something or does not. */
const silences = new Set<(isWaiting: boolean) => boolean>()

export const isSilent = (isWaiting: boolean) => [...silences].some(holds => holds(isWaiting))

/**
 * Until the answer is there, nobody hears of questions that fail: for what the app asks by itself, and will ask again. A user
 * who sees that he waits for something else meanwhile hears of it all the same.
 */
export function quietly<Answer>(answer: Promise<Answer>, holds = (isWaiting: boolean) => !isWaiting): Promise<Answer> {
  const silence = (isWaiting: boolean) => holds(isWaiting)
  silences.add(silence)
  return answer.finally(() => silences.delete(silence))
}
