import { expect, test } from 'vitest'
import { placeOf, withTag } from './profile'

test.each([
  ['', '有学校', '有学校'],
  ['药店多', '有学校', '药店多,有学校'],
  ['字'.repeat(45), '人流量高', `${'字'.repeat(45)},人流量高`],
  ['字'.repeat(46), '人流量高', undefined],
])('%j and the tag %s', (vibe, tag, after) => {
  expect(withTag(vibe, tag)).toBe(after)
})

test('half a position is none', () => {
  expect(placeOf({ latitude: 30.2, longitude: 0 })).toBeUndefined()
  expect(placeOf({ latitude: 30.2, longitude: 120.1 })).toEqual({ latitude: 30.2, longitude: 120.1 })
})
