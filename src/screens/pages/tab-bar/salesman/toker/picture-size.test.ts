/*
 * Checks the poster's room on upright and sideways screens.
 */
import { expect, test } from 'vitest'
import { pictureSize } from './picture-size'

// A phone held across counts as a tablet: 390 less 750 is negative, so 45 percent of 390, 175.5,
// is rounded to 176.
test.each([
  ['phone', 390, 844, 290, 444],
  ['large tablet', 1000, 1400, 900, 650],
  ['tablet held across', 1180, 820, 1080, 369],
  ['phone held across', 844, 390, 744, 176],
])('%s', (_, width, height, pictureWidth, pictureHeight) => {
  expect(pictureSize({ width, height })).toEqual({ width: pictureWidth, height: pictureHeight })
})
