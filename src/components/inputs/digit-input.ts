import { platform } from '@/platform/phone/device'

const onIos = platform === 'ios' || /iP(?:hone|ad|od)/.test(navigator.userAgent)

export interface DigitRules { decimalPlaces: number, allowNegative: boolean }

/** Makes a number's text of what the decimal keyboard of iOS lets through. */
export function cleanDigits(typed: string, { decimalPlaces, allowNegative }: DigitRules): string {
  const [whole = '', decimals] = typed.replace(allowNegative ? /[^\d.-]/g : /[^\d.]/g, '').split('.')
  const text = decimals === undefined ? whole : `${whole}.${decimals.slice(0, decimalPlaces)}`
  return text.replace(/^0(?=[^.])/, '')
}

/** Leaves out what the digit keyboards of phones don't offer: a computer's keyboard has it. */
const asOnDigitKeyboard = (typed: string) => typed.replace(/[^\d.,-]/g, '')

export const readDigits = (typed: string, rules: DigitRules) => onIos ? cleanDigits(typed, rules) : asOnDigitKeyboard(typed)
