/*
 * Pins the fifty-character limit: 45 characters, a comma and a four-character tag just fit.
 */
import { expect, test } from 'vitest'
import { withTag } from './profile'

test.each([
  ['', '有学校', '有学校'],
  ['药店多', '有学校', '药店多,有学校'],
  ['字'.repeat(45), '人流量高', `${'字'.repeat(45)},人流量高`],
  ['字'.repeat(46), '人流量高', undefined],
])('%j and the tag %s', (vibe, tag, after) => {
  expect(withTag(vibe, tag)).toBe(after)
})
