import { expect, test } from 'vitest'
import { cellText, columnStyle, rowTint } from './lht-table'

test.each([
  [{ zebra: true, zebarColor: '#F5F5F5' }, ['#F5F5F5', '#fff', '#F5F5F5']],
  [{ zebra: true, zebraReverse: true }, ['#fff', '#ededed', '#fff']],
  [{ zebarColor: '#F5F5F5' }, ['#F5F5F5', '#F5F5F5', '#F5F5F5']],
  [{}, [undefined, undefined, undefined]],
])('rows with %j are tinted %j', (tint, colours) => {
  expect([0, 1, 2].map(index => rowTint(index, tint))).toEqual(colours)
})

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
