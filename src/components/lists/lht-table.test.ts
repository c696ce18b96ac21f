/*
 * Checks how a column's width becomes a flex value and how a cell's value becomes text. The amount
 * is 0 so that a zero is shown, while a missing field reads as empty.
 */
import { expect, test } from 'vitest'
import { cellText, columnStyle } from './lht-table'

test.each([
  ['80rpx', '0 0 calc(80 * var(--rpx))'],
  ['25%', '0 0 25%'],
  [undefined, '1 1 0'],
])('a column of width %s', (width, flex) => {
  expect(columnStyle({ label: '', props: 'amount', width }).flex).toBe(flex)
})

test.each([
  [{ price: true }, '￥0'],
  [{ unit: 'packing' }, '0盒'],
  [{ props: 'missing' }, ''],
])('a cell of %j reads "%s"', (column, text) => {
  expect(cellText({ amount: 0, packing: '盒' }, { label: '', props: 'amount', ...column })).toBe(text)
})
