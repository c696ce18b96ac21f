/*
 * Pins down which digits `maskedPhone` hides, and that seven digits or fewer stay whole.
 */
import { expect, test } from 'vitest'
import { maskedPhone } from './masked-phone'

test.each([
  ['13812345678', '138****5678'],
  ['+86 13812345678', '+86 138****5678'],
  ['1234567', '1234567'],
  ['123456', '123456'],
])('%s is shown as %s', (number, shown) => {
  expect(maskedPhone(number)).toBe(shown)
})
