/*
 * Checks that an excess is reported only where there is one, for numbers as well as for text.
 */
import { expect, test } from 'vitest'
import { excessAmount, excessDays } from './excess'

// 100.004 exceeds 100 by less than two decimals can show, so it counts as no excess.
test.each([
  ['950.5', '800', '150.50'],
  [800, 800, undefined],
  ['1,200.00', '1,000.00', '200.00'],
  ['100.004', '100', undefined],
  [10, '', undefined],
])('%s used of %s exceeds by %s', (oweMoney, credit, excess) => {
  expect(excessAmount({ oweMoney, credit })).toBe(excess)
})

// "45天" is read as 45, and an empty limit becomes NaN, which no comparison finds above 0.
test.each([
  ['45天', '30', 15],
  [30, 30, undefined],
  [5, '', undefined],
])('%s days of %s exceed by %s', (oweDays, days, excess) => {
  expect(excessDays({ oweDays, days })).toBe(excess)
})
