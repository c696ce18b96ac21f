import { $parseFloat } from '@/core/util/amount'
import { round } from '@/core/util/decimal'

/** What is typed as a quantity or price: digits and a point, decimals after the second cut off. */
export function cleanAmount(typed: string): string {
  const [whole = '', decimals] = typed.replace(/[^\d.]/g, '').split('.')
  return decimals === undefined ? whole : `${whole}.${decimals.slice(0, 2)}`
}

/** "2.50" once the field is left; "0" for what is no number. */
export function completeAmount(text: string): string {
  const amount = Number.parseFloat(text.replaceAll(',', ''))
  return Number.isFinite(amount) ? round(amount) : '0'
}

/** As it is sent: "2.5"; "0" when nothing is there. */
export const plainAmount = (text: string): string => String($parseFloat(cleanAmount(text)) || 0)
