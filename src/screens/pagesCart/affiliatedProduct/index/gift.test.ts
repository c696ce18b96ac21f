/*
 * Checks the quantity limits and price that a gift starts with, and when a further gift would
 * coincide with one that is there already.
 */
import type { Gift } from './gift'
import type { ShoppingCartItem } from '@/records/cart/cart'
import { expect, test } from 'vitest'
import { isHeldAlready, termsOf } from './gift'

const gift = { productCode: 'C1', minBuyMultiple: 2, stockQuantity: 9, quantity: 2, maxPrice: '1,200.50' } as Gift

// A candidate's limit comes on top of what is held: 2 + 3 gives a most of 5, with 3 remaining. For
// a held gift the stock of 9 is the limit and maxBuyNum is ignored.
test.each([
  ['a candidate with a limit', { ...gift, maxBuyNum: 3 }, false, { price: 1200.5, quantity: 2, max: 5, remaining: 3 }],
  ['a candidate without one', gift, false, { quantity: 2, max: Infinity, remaining: undefined }],
  ['one without a price', { ...gift, maxPrice: undefined }, false, { price: 0.01 }],
  ['a gift of the line', { ...gift, quantity: 6, maxBuyNum: 3 }, true, { quantity: 6, max: 9, remaining: 9 }],
])('%s', (_, record, isHeld, terms) => {
  expect(termsOf(record, isHeld)).toMatchObject(terms)
})

// Prices are compared as numbers, so "1,200.50" equals 1200.5, and an empty batch number equals a
// missing one.
test.each([
  [{ batch: 'L' }, 1200.5, true],
  [{ batch: 'L', batchNumber: 'B' }, 1200.5, false],
  [{}, 1200.5, false],
  [{ batch: 'L' }, 1200, false],
])('beside a gift of lot L, one of %j for %d is the same: %s', (lot, price, isSame) => {
  const other = { productCode: 'C1', originalUnitPrice: '1,200.50', batch: 'L', batchNumber: '' } as ShoppingCartItem
  expect(isHeldAlready(gift, lot, price, [other])).toBe(isSame)
})
