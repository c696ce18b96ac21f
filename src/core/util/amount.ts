/** An amount as the server sends it: a number, or text that may carry thousands commas. */
export type Amount = number | string | null | undefined

/** An amount as a request has it; empty when it is missing. */
export const withoutCommas = (amount: Amount): string => String(amount ?? '').replaceAll(',', '')

/** The number an amount begins with; 0 when it is empty, NaN when it is other text. */
export const $parseFloat = (amount: Amount): number =>
  Number.parseFloat(withoutCommas(amount) || '0')

/** Cuts an amount, never rounds it; shows at least two decimals. Text that is no amount stays as it is. */
export function toFixed(value: Amount, decimals = 2): string {
  if (value === undefined || value === null)
    return '-'
  const text = String(value).replaceAll(',', '').trim() || '0'
  const [, whole, fraction = ''] = /^([-+]?\d*)(?:\.(\d*))?$/.exec(text) ?? []
  if (whole === undefined)
    return String(value)
  return `${whole || '0'}.${fraction.length > decimals ? fraction.slice(0, decimals) : fraction.padEnd(2, '0')}`
}
