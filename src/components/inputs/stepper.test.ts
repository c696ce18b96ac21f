/*
 * Checks the two ways a quantity changes, by a step and by typed text. Partial limits are filled
 * up from `unbounded` and pass through `roomForOne` first, so a least quantity of 1 with a
 * multiple of 5 becomes 5, and stepping down from 5 stays there.
 */
import { expect, test } from 'vitest'
import { roomForOne, step, typedQuantity } from './stepper'

const unbounded = { min: 1, max: Infinity, multiple: 1 }

test.each([
  [5, 'down', { min: 1, multiple: 5 }, 5],
  [5, 'up', { min: 1, multiple: 5 }, 10],
  [1, 'up', { multiple: 0.5 }, 1.5],
  [0.7, 'up', { min: 0.1, multiple: 0.1 }, 0.8],
  [9, 'up', { max: 10, multiple: 3 }, 9],
] as const)('from %d one step %s within %j is %d', (quantity, direction, limits, next) => {
  expect(step(quantity, direction, roomForOne({ ...unbounded, ...limits }))).toBe(next)
})

// The maximum cuts 12 to 10, and the grid from 3 in threes cuts that to 9. The sign is dropped,
// and empty text gives the least quantity.
test.each([
  ['12', { min: 3, max: 10, multiple: 3 }, 9],
  ['4', { min: 3, max: 10, multiple: 3 }, 3],
  ['-6', { min: 3, max: 10, multiple: 3 }, 6],
  ['', { min: 3, max: 10, multiple: 3 }, 3],
  ['8', { min: 5, max: 5 }, 5],
  ['5', { min: 10, multiple: 5 }, 10],
  ['0.3', { min: 0.1, multiple: 0.1 }, 0.3],
])('"%s" typed within %j orders %d', (text, limits, quantity) => {
  expect(typedQuantity(text, roomForOne({ ...unbounded, ...limits }))).toBe(quantity)
})
