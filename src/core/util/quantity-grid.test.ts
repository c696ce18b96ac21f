import { expect, test } from 'vitest'
import { cutToGrid, isOnGrid, stepAt } from './quantity-grid'

const plain = { own: 5 }
const activity = { own: 2, from: 10, step: 5 }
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
])('on the grid %o %i becomes %i', (grid, quantity, sold) => {
  expect(cutToGrid(quantity, grid)).toBe(sold)
  expect(isOnGrid(quantity, grid)).toBe(sold === quantity)
})

test('steps change where the activity begins', () => {
  expect([8, 9, 10].map(quantity => stepAt(quantity, activity))).toEqual([2, 2, 5])
})
