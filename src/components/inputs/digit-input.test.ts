/*
 * Checks how `cleanDigits` reads typed text, with two decimals and no minus unless a row says
 * otherwise.
 */
import type { DigitRules } from './digit-input'
import { expect, test, vi } from 'vitest'
import { cleanDigits } from './digit-input'

// `digit-input` reads `platform` as it loads; with 'ios' it does not go on to look at `navigator`.
vi.mock('@/platform/phone/device', () => ({ platform: 'ios' }))

test.each<[string, string, Partial<DigitRules>?]>([
  ['12,3.456', '123.45'],
  ['1.2.3', '1.2'],
  ['05', '5'],
  ['0.5', '0.5'],
  ['0', '0'],
  ['.', '.'],
  ['', ''],
  ['1２元', '1'],
  ['-3', '3'],
  ['-3', '-3', { allowNegative: true }],
  ['1.29', '1.2', { decimalPlaces: 1 }],
])('"%s" is read as "%s"', (typed, text, rules) => {
  expect(cleanDigits(typed, { decimalPlaces: 2, allowNegative: false, ...rules })).toBe(text)
})
