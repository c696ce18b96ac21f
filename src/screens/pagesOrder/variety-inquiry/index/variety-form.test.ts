/*
 * Plays rows of taps through toggled, from an empty form on: prescription types gather, a repeated
 * tap takes its value out, and the other filters hold one value.
 */
import { expect, test } from 'vitest'
import { emptyForm, toggled } from './variety-form'

test.each([
  ['otcType', ['B_OTC', 'RX'], 'B_OTC,RX'],
  ['otcType', ['B_OTC', 'RX', 'B_OTC'], 'RX'],
  ['expCondition', ['ONE_YEARS', 'THAN_YEARS'], 'THAN_YEARS'],
  ['dosageForm', ['片剂', '片剂'], ''],
] as const)('of %s, taps on %j leave "%s"', (key, taps, left) => {
  expect(taps.reduce((form, value) => toggled(form, { key, value }), emptyForm())[key]).toBe(left)
})
