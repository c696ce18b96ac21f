/*
 * Checks how a maker chosen in the filter drawer affects the searched text.
 */
import { expect, test } from 'vitest'
import { choiceOf, narrowed } from './goods-filter'

test.each([
  ['another maker takes the place of the one searched for', true, '松烟里制药', ''],
  ['the same maker changes nothing', true, '云栖渡制药', '云栖渡制药'],
  ['a text that is no maker stays', false, '松烟里制药', '云栖渡制药'],
])('%s', (_, isCompany, manufacturer, searchFiled) => {
  const condition = { searchFiled: '云栖渡制药', otcType: 'RX' }
  // Starting from the filters in force keeps otcType at RX, so only the maker differs.
  const choice = { ...choiceOf(condition, isCompany), manufacturer }
  expect(narrowed(condition, choice, isCompany)).toMatchObject({ searchFiled, manufacturer, otcType: 'RX' })
})
