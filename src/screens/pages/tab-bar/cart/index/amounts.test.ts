/*
 * Checks that the price of the goods is what is left to pay plus everything taken off.
 */
import type { ShoppingCart } from '@/records/cart/cart'
import { expect, test } from 'vitest'
import { goodsAmount } from './amounts'

const nothingOff = { promotionAmount: '0.00', couponAmount: '0.00', discountPackageAmount: '0.00', givePrice: '0.00' }

// 1200.10 + 20.05 + 1000.00 + 3.10 + 0.20 = 2223.45, thousands separators included. In the last
// case undefined overwrites the 0.00 and must count as nothing.
test.each([
  ['nothing taken off', {}, '1200.10'],
  [
    'every kind of reduction',
    { promotionAmount: '20.05', couponAmount: '1,000.00', discountPackageAmount: '3.10', givePrice: '0.20' },
    '2223.45',
  ],
  ['amounts that the server leaves out', { couponAmount: undefined, givePrice: undefined }, '1200.10'],
])('with %s, what is left and what was taken off come to the price of the goods', (_, taken, amount) => {
  expect(goodsAmount({ noFreightOriginalTotalPrice: '1,200.10', ...nothingOff, ...taken } as ShoppingCart)).toBe(amount)
})
