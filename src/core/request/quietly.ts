/**
 * One for each answer that is awaited quietly. It says whether failed questions are kept from the user at this moment. `isWaiting`:
 * he sees that something is loading.
 */
const silences = new Set<(isWaiting: boolean) => boolean>()

export const isSilent = (isWaiting: boolean) => [...silences].some(holds => holds(isWaiting))

/**
 * For what the app asks by itself and will ask again: until this answer has come, the user is not told of questions that fail. But
 * while he sees that something is loading, he is told all the same, for he waits for that. Another rule may be given by `holds`.
 */
export function quietly<Answer>(answer: Promise<Answer>, holds = (isWaiting: boolean) => !isWaiting): Promise<Answer> {
  const silence = (isWaiting: boolean) => holds(isWaiting)
  silences.add(silence)
  return answer.finally(() => silences.delete(silence))
}
