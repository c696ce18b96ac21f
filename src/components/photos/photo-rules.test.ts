import { expect, test } from 'vitest'
import { refusal } from './photo-rules'

const limit = 5242880

test.each([
  ['the largest allowed', [{ name: 'a.JPG', size: limit }], undefined],
  ['a first picture that is too large', [{ name: 'a.jpg', size: limit + 1 }, { name: 'b.jpg', size: 1 }], '图片最大不能超过5M'],
  ['a later picture that is too large', [{ name: 'a.jpg', size: 1 }, { name: 'b.jpg', size: limit + 1 }], undefined],
  ['another kind of file', [{ name: 'a.jpg', size: 1 }, { name: 'b.pdf', size: 1 }], '仅支持jpg、png格式的图片'],
])('%s', (_, files, reason) => {
  expect(refusal(files, ['jpg', 'png'])).toBe(reason)
})
