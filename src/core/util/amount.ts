/** An amount as the server sends it: a number, or text that may carry thousands commas. */
export type Amount = number | string | null | undefined

/** An amount as a request has it; empty when it is missing. */
export const withoutCommas = (amount: Amount): string => String(amount ?? '').replaceAll(',', '')

/** The number an amount begins with; 0 when it is empty, NaN when it is other text. */
export const $parseFloat = (amount: Amount): number =>
  Number.parseFloat(withoutCommas(amount) || '0')
