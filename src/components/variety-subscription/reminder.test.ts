/*
 * Checks the faults found in typed day counts, and the wording of frequencies.
 */
import { expect, test } from 'vitest'
import { cycleFault, frequencyFault, frequencyText } from './reminder'

// "-" is both no number and a sign, so the order of the checks decides: missing wins for a new
// cycle, not whole for a changed one.
test.each([
  ['30', undefined, undefined],
  ['', '请输入提醒周期天数', '请输入提醒周期天数'],
  ['0', '请输入提醒周期天数', '请输入提醒周期天数'],
  ['1.5', '提醒周期天数或者频率请输入正整数', '提醒周期天数或者频率请输入正整数'],
  ['-3', '提醒周期天数或者频率请输入正整数', '提醒周期天数或者频率请输入正整数'],
  ['-', '请输入提醒周期天数', '提醒周期天数或者频率请输入正整数'],
])('a cycle of "%s"', (days, whenNew, later) => {
  expect(cycleFault(days, true)).toBe(whenNew)
  expect(cycleFault(days, false)).toBe(later)
})

test.each([['5', undefined], ['0', '请输入提醒天数'], ['2.5', '提醒天数请输入正整数'], ['-2', '提醒天数请输入正整数']])('a frequency of "%s"', (days, fault) => {
  expect(frequencyFault(days)).toBe(fault)
})

// A frequency of 1 drops both the number and 再.
test('frequencies in words', () => {
  expect([0, 1, 3, 5].map(frequencyText)).toEqual(['每个周期只提醒一次', '第一次提醒后，每天提醒一次', '第一次提醒后，每3天再提醒一次', '第一次提醒后，每5天再提醒一次'])
})
