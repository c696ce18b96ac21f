/*
 * Checks how marked-up suggestions become plain parts and how a marked name finds its
 * specifications.
 */
import { expect, test } from 'vitest'
import { markedParts, specsOf } from './suggested-text'

// Neighbouring matches stay separate parts, and the space between them yields none.
test.each([
  ['复方<span style="color:red">甘草</span>片', ['复方', '[甘草]', '片']],
  ['<img src=x onerror=alert(1)>甘草', ['甘草']],
  ['<span>甘草</span>&nbsp;<span>甘草</span>片', ['[甘草]', '[甘草]', '片']],
])('of %s only the match is kept', (markup, parts) => {
  expect(markedParts(markup).map(({ text, isMatch }) => isMatch ? `[${text}]` : text)).toEqual(parts)
})

// Part of a product's name finds nothing.
test('a marked name finds its specifications', () => {
  const suggestions = { productList: [{ drugNm: '复方甘草片', specList: ['50片', '100片'] }] }
  expect(specsOf('复方<span>甘草</span>片', suggestions)).toEqual(['50片', '100片'])
  expect(specsOf('甘草片', suggestions)).toEqual([])
})
