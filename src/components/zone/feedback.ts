import { round } from '@/core/util/decimal'

/** What is typed as an answered price; a third decimal is rounded. */
export function answeredPrice(typed: string): string {
  const text = typed.replace(/[-,]/g, '')
  const price = Number.parseFloat(text)
  return /\.\d{3}/.test(text) && Number.isFinite(price) ? round(price) : text
}

const mostCharacters = 100

/** Adds one of the ready phrases to the answer, as far as there is room. */
export const withPhrase = (answer: string, phrase: string): string =>
  answer.length < mostCharacters ? `${answer}${phrase} `.slice(0, mostCharacters) : answer
