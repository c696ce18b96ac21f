/*
 * Checks the limits by which `sectionRead` and `sideOf` judge positions in a window 800 high.
 */
import { expect, test } from 'vitest'
import { sectionRead, sideOf } from './sections'

// A top of exactly 100 already counts as read. The last section wins once its top is under 740, as
// 500 is.
test.each([
  [[0, 900, 1500, 3000], 0],
  [[-850, 60, 700, 2200], 1],
  [[-1500, -600, 100, 1600], 2],
  // The last section is short and never reaches the top.
  [[-3000, -2000, -1400, 500], 3],
])('with the sections at %j the %i. is read', (tops, section) => {
  expect(sectionRead(tops, 800)).toBe(section)
})

test.each([
  [{ top: 701, bottom: 1000 }, 'below'],
  [{ top: 600, bottom: 900 }, undefined],
  [{ top: -350, bottom: -56 }, 'above'],
])('set meals at %o are out of sight: %s', (place, side) => {
  expect(sideOf(place, 800)).toBe(side)
})
