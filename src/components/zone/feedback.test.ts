/*
 * Checks how a typed price is tidied and rounded, and that an answer stops at 100 characters.
 */
import { expect, test } from 'vitest'
import { answeredPrice, withPhrase } from './feedback'

test.each([
  ['12.345', '12.35'],
  ['1.005', '1.01'],
  ['12.3', '12.3'],
  ['12.', '12.'],
  ['-1,250.5', '1250.5'],
  ['', ''],
])('a price typed as "%s" becomes "%s"', (typed, price) => {
  expect(answeredPrice(typed)).toBe(price)
})

test('ready phrases are added as far as there is room', () => {
  expect(withPhrase('', '电联')).toBe('电联 ')
  // 99 characters leave room for one: 电 still fits, the rest of the phrase and its space are cut.
  expect(withPhrase('a'.repeat(99), '电联')).toBe(`${'a'.repeat(99)}电`)
  expect(withPhrase('a'.repeat(100), '电联')).toBe('a'.repeat(100))
})
