/*
 * Checks both halves of reordering a grid: finding the place under an item, and moving it there.
 */
import { expect, test } from 'vitest'
import { indexAt, moved } from './drag-grid'

// The middle decides: x 49 puts it at 99, still column 0, and x 50 at 100, column 1. [400, 160]
// gives 2 * 5 + 4 = 14, cut to 11.
test.each([
  [0, 0, 0],
  [49, 0, 0],
  [50, 0, 1],
  [0, 40, 5],
  [400, 160, 11], // past the last item of the last row
  [-80, -90, 0],
  [460, 0, 4],
])('an item lying at %i, %i is over place %i', (x, y, place) => {
  expect(indexAt({ x, y }, { width: 100, height: 80 }, 5, 12)).toBe(place)
})

// `to` counts in the list without the item: a leaves bcd, then enters at index 2.
test.each([
  [0, 2, 'bcad'],
  [3, 1, 'adbc'],
])('moving the item %i to %i gives %s', (from, to, order) => {
  expect(moved([...'abcd'], from, to).join('')).toBe(order)
})
