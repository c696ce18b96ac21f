/*
 * Checks axis label and tooltip together, since the axis maximum sets the unit of both: 250000 has
 * six digits and counts in 万.
 */
import { expect, test } from 'vitest'
import { amountWithUnit, yAxiosIsMoney } from './formatters'

test.each([
  [150000, 250000, 15, '15.00万'],
  [123456, 250000, 12, '12.35万'],
  [30, 250000, 0, '30元'],
  [4321.5, 9999, 4321.5, '4321.5元'],
  [4321.5, 10000, 4, '4.32千'],
  [2.5e9, 3e9, 250, '250.00千万'],
])('%d on an axis up to %d: label %d, tooltip %s', (amount, max, label, tooltip) => {
  expect([yAxiosIsMoney(amount, max), amountWithUnit(amount, max)]).toEqual([label, tooltip])
})
