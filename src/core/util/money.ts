import type { Amount } from './amount'
import { $parseFloat, toFixed } from './amount'
import { round } from './decimal'

/** Commas between the thousands of a whole number's digits. */
export const groupDigits = (digits: string): string => digits.replace(/\B(?=(\d{3})+$)/g, ',')

function group(value: number): string {
  const [whole = '', fraction = '00'] = String(value).split('.')
  return `${groupDigits(whole)}.${fraction}`
}

/** Groups the thousands of a number; text stays as the server has written it. */
export const toThousands = (value: number | string): string =>
  typeof value === 'number' ? group(value) : value

export const handlePrice = (value: Amount): string => {
  const price = $parseFloat(value)
  return price ? group(price) : '0.00'
}

/** Counts amounts from 10,000 on in 万. */
export function formatNumberToUnit(value: number | string): string {
  const amount = $parseFloat(value)
  return amount >= 10000 ? `${round(amount / 10000)}万` : toThousands(value)
}

export interface PriceStyle {
  /** As the server has written it (where nothing is said), cut to two decimals, or the same with commas between the thousands. */
  form?: 'sent' | 'cut' | 'grouped'
  sign?: '¥' | '¥ ' | '￥' | ''
}

const forms: Record<NonNullable<PriceStyle['form']>, (amount: Amount) => string> = {
  sent: amount => amount === 0 ? '0.00' : String(amount ?? '-'),
  cut: amount => toFixed(amount),
  grouped: amount => toFixed(amount).replace(/^([-+]?)(\d+)(?=\.\d+$)/, (_, minus: string, whole: string) => minus + groupDigits(whole)),
}

/** What every price looks like: its sign, and the figure behind it; "-" when it is missing. */
export const priceParts = (amount: Amount, { form = 'sent', sign = '¥' }: PriceStyle = {}) =>
  ({ sign, figure: forms[form](amount) })

/** A price within other text: "¥12.50". */
export function priceText(amount: Amount, style?: PriceStyle): string {
  const { sign, figure } = priceParts(amount, style)
  return sign + figure
}

/** "¥9.50~12.00"; either end may be missing. */
export const priceRange = (lowest: Amount, highest: Amount, between = '~', style?: PriceStyle): string =>
  `${priceText(lowest ?? '', style)}${between}${priceText(highest ?? '', { ...style, sign: '' })}`
