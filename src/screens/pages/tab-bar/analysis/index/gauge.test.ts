/*
 * Checks how a percentage fills six blocks: 60 comes to 3.6, three full and 0.6 of the fourth.
 */
import { expect, test } from 'vitest'
import { filledBlocks } from './gauge'

test.each([
  [-5, [0, 0, 0, 0, 0, 0]],
  [60, [1, 1, 1, 0.6, 0, 0]],
  [125, [1, 1, 1, 1, 1, 1]],
])('at %i percent the blocks are filled by %j', (percent, filled) => {
  filledBlocks(percent).forEach((part, place) => expect(part).toBeCloseTo(filled[place]!))
})
