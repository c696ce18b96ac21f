/*
 * Checks the scroll and underline arithmetic in a row 375 px wide.
 */
import { expect, test } from 'vitest'
import { centre } from './s-tabs'

test.each([
  ['in the middle of the row', { left: 400, width: 80 }, { scrollLeft: 252.5, lineWidth: 48, lineLeft: 416 }],
  ['first: the bar stops at its start', { left: 0, width: 100 }, { scrollLeft: -137.5, lineWidth: 60, lineLeft: 20 }],
])('centres a title that stands %s', (_, title, place) => {
  // First row: 400 - (375 - 80) / 2 = 252.5. A negative scrollLeft is returned unclamped.
  expect(centre(375, title, 0.6)).toEqual(place)
})
