/*
 * Checks the password rule at its edges: seven characters, two kinds, a blank inside and a blank
 * at the end.
 */
import { expect, test } from 'vitest'
import { isStrong } from './strength'

test.each([
  ['', false],
  ['abcdefgh', false],
  ['ABCD1234', false],
  ['abcd123_', true],
  ['ABcdefg1', true],
  ['abc 1234', true],
  ['abcd123 ', false],
  ['密码abc123', true],
  ['aB3_567', false],
])('"%s" is strong: %s', (password, strong) => {
  expect(isStrong(password)).toBe(strong)
})
