/*
 * Checks that an address's times and state become one line of text, with a flag set when it has
 * expired or not yet begun.
 */
import { expect, test } from 'vitest'
import { addressValidity } from './address-validity'

const [startTime, endTime] = ['2024-03-05 00:00:00', '2025-03-04 23:59:59']

// A state without times gives nothing; an end time without a state counts as expired.
test.each([
  [{ takeEffectType: 'FINISHED' }, undefined],
  [{ startTime, endTime, takeEffectType: 'EFFECTIVE' }, { text: '有效期至:2025-03-04', isOff: false }],
  [{ endTime }, { text: '有效期至:2025-03-04 （已过期）', isOff: true }],
  [{ startTime, endTime, takeEffectType: 'FINISHED' }, { text: '有效期至:2025-03-04 （已过期）', isOff: true }],
  [{ startTime, endTime, takeEffectType: 'NO_START' }, { text: '有效期始:2024-03-05（待生效）', isOff: true }],
])('%o is told as %o', (address, validity) => {
  expect(addressValidity(address)).toEqual(validity)
})
