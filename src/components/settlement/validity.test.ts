/*
 * Checks how an address's two times and its state become a label, a date text and a flag, each
 * result compared whole.
 */
import { expect, test } from 'vitest'
import { addressValidity } from './validity'

const [startTime, endTime] = ['2024-03-05 00:00:00', '2025-03-04 23:59:59']

// Without any time nothing is told, even for FINISHED; an end time without a state counts as
// expired.
test.each([
  [{ takeEffectType: 'FINISHED' }, undefined],
  [{ startTime, endTime, takeEffectType: 'EFFECTIVE' }, { label: '有效期至:', text: '2025-03-04', isBad: false }],
  [{ endTime }, { label: '有效期至:', text: '2025-03-04 （已过期）', isBad: true }],
  [{ startTime, endTime, takeEffectType: 'FINISHED' }, { label: '有效期至:', text: '2025-03-04 （已过期）', isBad: true }],
  [{ startTime, endTime, takeEffectType: 'NO_START' }, { label: '有效期始:', text: '2024-03-05（待生效）', isBad: true }],
])('%o is told as %o', (address, validity) => {
  expect(addressValidity(address)).toEqual(validity)
})
