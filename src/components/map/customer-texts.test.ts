/*
 * Pins down the limits of the texts: distances are rounded down, and only a text longer than its
 * limit is cut.
 */
import { expect, test } from 'vitest'
import { cutText, distanceText, firstAddress } from './customer-texts'

test.each([
  [undefined, ''],
  ['', ''],
  [0, '0m'],
  [999.9, '999m'],
  [1000, '1km'],
  [25_500, '25km'],
])('a distance of %s reads "%s"', (metres, text) => expect(distanceText(metres)).toBe(text))

test('long names and addresses are cut', () => {
  expect([cutText('药'.repeat(18)), cutText('药'.repeat(19))]).toEqual(['药'.repeat(18), `${'药'.repeat(18)}...`])
  // Addresses keep 25 characters instead of 18, and the second address is ignored.
  expect(firstAddress({ buyersAddressList: [{ receiverAddr: '路'.repeat(26) }, { receiverAddr: '二' }] })).toBe(`${'路'.repeat(25)}...`)
  expect(firstAddress({ buyersAddressList: [] })).toBe('-')
})
