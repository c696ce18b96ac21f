/*
 * Checks which swipes lead back: one starting at 20 is outside the edge of 12, and one of 100 px
 * falls short of 120.
 */
import { expect, test } from 'vitest'
import { isLeaving } from './leaving-swipe'

test.each([
  ['from the edge to the right', { x: 5, y: 300 }, { x: 155, y: 330 }, true],
  ['from further inside', { x: 20, y: 300 }, { x: 170, y: 330 }, false],
  ['too short', { x: 5, y: 300 }, { x: 105, y: 300 }, false],
  ['as far down as across', { x: 5, y: 300 }, { x: 155, y: 450 }, false],
])('a swipe %s', (_, start, end, leaves) => {
  expect(isLeaving(start, end)).toBe(leaves)
})
