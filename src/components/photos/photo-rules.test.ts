/*
 * Holds `refusal` to its edges: 5242880 bytes pass, one more does not, and "JPG" counts as "jpg".
 */
import { expect, test } from 'vitest'
import { refusal } from './photo-rules'

const limit = 5242880

test.each([
  ['the largest allowed', { name: 'a.JPG', size: limit }, undefined],
  ['one that is too large', { name: 'a.jpg', size: limit + 1 }, '图片最大不能超过5M'],
  ['another kind of file', { name: 'b.pdf', size: 1 }, '仅支持jpg、png格式的图片'],
])('%s', (_, file, reason) => {
  expect(refusal(file, ['jpg', 'png'])).toBe(reason)
})
