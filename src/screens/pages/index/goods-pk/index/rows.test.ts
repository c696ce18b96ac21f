/*
 * Checks the texts of the comparison table: prices with their sign, empty and absent values, the
 * mark for a lower or higher price, and the source of the sales control.
 */
import type { PkGoods } from '@/records/goods/goods-comparison'
import { expect, test } from 'vitest'
import { baseRows, cellText, comparedCell, priceRows, stockOf } from './rows'

/**
 * Relies on the order of `priceRows`: price first, the retail price second.
 */
const [price, retailPrice] = priceRows
const goods = (fields: object) => ({ productId: '1', ...fields })

test.each([
  ['with its sign', { price: '1,200.50' }, '￥1,200.50'],
  ['as "-" when it is empty', { price: null }, '-'],
  ['also when it is nothing', { price: '0.00' }, '￥0.00'],
])('a price shows %s', (_, fields, text) => {
  expect(cellText(price!, goods(fields))).toBe(text)
})

test('a product that is not here yet says nothing', () => {
  expect(cellText(price!)).toBe('')
  // A field that is null shows the row's `empty` text, and the name row has none.
  expect(cellText(baseRows[0]!, goods({ drugNm: null }))).toBe('')
})

test.each([
  ['1,200.50', 980, 'lower'],
  [980, '1,200.50', 'higher'],
  [980, '980.00', undefined],
  [980, 0, undefined],
  [null, 980, 'higher'],
  [980, '面议', undefined],
])('%s against %s is %s', (ours, theirs, difference) => {
  // The mark describes the second value. A missing price of the reference counts as 0, so 980 is
  // higher; a compared price of 0 or one that is no number gets no mark.
  expect(comparedCell(retailPrice!, goods({ retailPrice: ours }), goods({ retailPrice: theirs })).difference).toBe(difference)
})

test('only the compared product says that it has no price yet', () => {
  const unpriced = goods({ price: null, priceStr: '未定价' })
  expect(comparedCell(price!, goods({ price: 9 }), unpriced)).toEqual({ text: '未定价' })
  expect(cellText(price!, unpriced)).toBe('-')
})

test('whether the sale of a compared product is controlled is said by its check', () => {
  // The product's own flag says N, but the check passed as second argument decides.
  const product = { productId: '1', isProductControl: 'N', productCheckInfo: { isProductControl: 'Y' } } as PkGoods
  expect(stockOf(product, product.productCheckInfo)?.isProductControl).toBe('是')
})
