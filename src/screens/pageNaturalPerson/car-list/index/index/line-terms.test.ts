/*
 * Runs the terms of a promoter's cart line through the shared quantity rules, to show what a typed
 * number, a step and the activity's threshold lead to.
 */
import { expect, test } from 'vitest'
import { corrected, move, ordinaryPriceNotice } from '@/components/cart/quantity-terms'
import { termsOf } from './line-terms'

const inThrees = { minBuyMultiple: 3, residueQuantity: 10 }

// With multiples of 3 and 10 left the most is 9, so 10 becomes 9; 2 is raised to one multiple. A
// residue of 0 sets no limit.
test.each([
  [inThrees, 10, 9],
  [inThrees, 7, 6],
  [inThrees, 2, 3],
  [{ residueQuantity: 0 }, 5000, 5000],
  [{ minBuyMultiple: 3, minOrderQuantity: 10 }, 14, 12],
  // Less than one multiple is left: nothing can be had, and the line does not become empty.
  [{ minBuyMultiple: 3, residueQuantity: 2 }, 3, 3],
])('of %j, %i becomes %i', (line, wanted, quantity) => {
  expect(corrected(wanted, termsOf(line))).toBe(quantity)
})

test('the last whole multiple is the most, the first the least', () => {
  expect([move(9, 'up', termsOf(inThrees)), move(3, 'down', termsOf(inThrees))]).toEqual([
    { quantity: 9, notice: '该商品不能增加了' },
    { quantity: 3, notice: '该商品不能减少了' },
  ])
})

// The least quantity 10 is rounded up to the multiple 12, so 9 still brings the notice.
test('below the least quantity of its activity a product costs the ordinary price', () => {
  expect([9, 12].map(quantity => ordinaryPriceNotice(quantity, termsOf({ minBuyMultiple: 3, minOrderQuantity: 10 })) !== ''))
    .toEqual([true, false])
})
