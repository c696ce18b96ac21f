/*
 * Checks how shares are added up and how percentages are written.
 */
import { expect, test } from 'vitest'
import { percentText } from './columns'
import { shareOf } from './sums'

// 60.1 + 40.2 exceeds 100 and is cut to '100'; 99.999 only rounds to 100 and keeps its decimals.
test.each([
  [[60.1, 40.2], '100%'],
  [[99.999], '100.00%'],
  [[45.6, 0.078], '45.68%'],
])('shares of %j come to %s', (shares, text) => {
  expect(percentText(shareOf(shares.map(proportion => ({ proportion }))))).toBe(text)
})

test.each([
  [-3.2, '-3.2%'],
  [0, '0%'],
  ['新增', '新增'],
  ['', '-'],
  [null, '-'],
])('the growth %j reads %s', (growth, text) => {
  expect(percentText(growth)).toBe(text)
})
