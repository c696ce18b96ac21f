/*
 * Checks how a tap on one company or on "all" changes the choice, and that it stays within five.
 */
import { expect, test } from 'vitest'
import { isEveryChosen, withCompany, withEvery } from './asked-companies'

const companies = (count: number) => Array.from({ length: count }, (_, place) => ({ orgId: String(place + 1) }))

// With 7 companies "all" replaces the chosen 6 by the first five, and the tick stays off because
// two are left out.
test.each([
  [3, [], ['1', '2', '3'], true],
  [3, ['1', '2', '3'], [], false],
  [7, ['6'], ['1', '2', '3', '4', '5'], false],
  [0, [], [], false],
])('of %i companies with %j chosen, "all" chooses %j', (count, before, after, isTicked) => {
  const chosen = withEvery(companies(count), before)
  expect(chosen).toEqual(after)
  expect(isEveryChosen(companies(count), chosen)).toBe(isTicked)
})

test('a sixth company finds no room', () => {
  const five = ['1', '2', '3', '4', '5']
  expect(withCompany(five, '6')).toBeUndefined()
  // A full choice still lets a company go.
  expect(withCompany(five, '3')).toEqual(['1', '2', '4', '5'])
  expect(withCompany(['2'], '1')).toEqual(['2', '1'])
})
