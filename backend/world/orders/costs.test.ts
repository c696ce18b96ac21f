/*
 * Checks that a price per piece, rounded as far as possible, still multiplies back to the exact
 * cost.
 */
import { expect, test } from 'vitest'
import { costAt, piecePrice } from './costs.ts'

test.each([
  [6000, 3, 2000],
  [1000, 3, 333.3],
  [99_191, 208, 476.88],
  [7, 1500, 0.0047],
  [0, 4, 0],
  [500, 0, 0],
])('%i fen for %i pieces are %f a piece, which come to the same again', (cost, pieces, price) => {
  expect(piecePrice(cost, pieces)).toBe(price)
  // Without pieces the cost cannot come back, so 0 is expected even for 500 fen.
  expect(costAt(price, pieces)).toBe(pieces && cost)
})
