/*
 * Checks how options are grouped for the picker, ticked by category and turned into the chosen
 * places.
 */
import type { PlaceOption } from './place-choice'
import { expect, test } from 'vitest'
import { areAllChosen, blocksOf, placesOf, turnAll } from './place-choice'

const option = (value: string, letter: string, category: string, disabled = false): PlaceOption =>
  ({ value, label: value, letter, category, disabled })
const options = [
  option('a', 'Z', '公司'),
  option('b', 'J', '公司', true),
  option('c', 'Z', '仓库'),
  option('d', '3', '公司'),
  option('e', 'Z', '公司'),
]

test('owners stand by letter and category, digits first', () => {
  // Letters rank by first appearance: Z gets 10 + 0 and J gets 10 + 1, while the digit 3 ranks as
  // itself and leads. Within Z, the two categories keep the order in which they first came.
  expect(blocksOf(options).map(({ letter, category, options }) => [letter, category, options.map(({ value }) => value).join('')])).toEqual([
    ['3', '公司', 'd'],
    ['Z', '公司', 'ae'],
    ['Z', '仓库', 'c'],
    ['J', '公司', 'b'],
  ])
})

test('a category is ticked as a whole, without those who may not be looked at', () => {
  const company = options.filter(({ category }) => category === '公司')
  const ticked = turnAll(company, new Set(['c']))
  // A set keeps the order of insertion, so c stays first; b is disabled and passed over.
  expect([...ticked]).toEqual(['c', 'a', 'd', 'e'])
  expect(areAllChosen(company, ticked)).toBe(true)
  expect([...turnAll(company, ticked)]).toEqual(['c'])
  // With only a disabled option there is nothing to tick, which doesn't count as all chosen.
  expect(areAllChosen([options[1]!], new Set())).toBe(false)
})

test('what was chosen before the list came stays chosen', () => {
  const chosen = [{ value: 'a', label: 'a' }, { value: 'gone', label: 'gone' }]
  const confirmed = (offered?: PlaceOption[]) => placesOf(new Set(['a', 'c', 'gone']), chosen, offered).map(({ value }) => value)
  // Earlier choices enter the map first, so c, known only from the list, comes last.
  expect([confirmed(), confirmed(options)]).toEqual([['a', 'gone'], ['a', 'gone', 'c']])
})
