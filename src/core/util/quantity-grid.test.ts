/*
 * Checks cutting, stepping and the neighbours of a quantity on grids with and without an activity.
 */
import { expect, test } from 'vitest'
import { cutToGrid, isOnGrid, nextOnGrid, stepAt } from './quantity-grid'

const plain = { own: 5 }
const activity = { own: 2, from: 10, step: 5 }
/**
 * 7 is no multiple of 2, so the way up from 6 stops at 7 instead of 8.
 */
const odd = { own: 2, from: 7, step: 3 }

test.each([
  [plain, 4, 0],
  [plain, 12, 10],
  [activity, 9, 8],
  [activity, 10, 10],
  [activity, 14, 10],
  [activity, 15, 15],
  [odd, 7, 7],
  [odd, 12, 10],
  [{ own: 0.1 }, 0.3, 0.3],
])('on the grid %o %i becomes %i', (grid, quantity, sold) => {
  expect(cutToGrid(quantity, grid)).toBe(sold)
  // Holds for positive quantities only: 0 is cut to 0, yet `isOnGrid` refuses it.
  expect(isOnGrid(quantity, grid)).toBe(sold === quantity)
})

test('steps change where the activity begins', () => {
  expect([8, 9, 10].map(quantity => stepAt(quantity, activity))).toEqual([2, 2, 5])
})

test.each([
  [plain, 0, 5, 10],
  [plain, 5, 7, 10],
  [activity, 8, 10, 15],
  [activity, 10, 12, 15],
  [odd, 4, 6, 7],
  [odd, 6, 7, 10],
])('on the grid %o %i comes before %i and %i after it', (grid, before, quantity, after) => {
  expect(nextOnGrid(quantity, 'down', grid)).toBe(before)
  expect(nextOnGrid(quantity, 'up', grid)).toBe(after)
})
