/*
 * Checks that only the first "，" cuts an explanation, and that a missing one gives two empty
 * strings.
 */
import { expect, test } from 'vitest'
import { logText } from './log-text'

test.each([
  ['订单开票，阿莫西林，数量10', { title: '订单开票', message: '阿莫西林，数量10' }],
  ['订单完成', { title: '订单完成', message: '' }],
  [undefined, { title: '', message: '' }],
  [null, { title: '', message: '' }],
])('%s', (explanation, parts) => {
  expect(logText(explanation)).toEqual(parts)
})
