/*
 * Checks how the terms that lineTerms and mealTerms derive from a cart line steer the stepper and
 * the correction of typed quantities. Each line goes through lineTerms first, and move or
 * corrected then works on the result, so a failure may lie on either side.
 */
import { expect, test } from 'vitest'
import { corrected, move } from '@/components/cart/quantity-terms'
import { lineTerms, mealTerms } from './quantity-rules'

/**
 * Its own multiple of 5 is also its minimum, and the stock of 12 is no multiple of it, so 10 is
 * the most that fits.
 */
const plain = { productMinBuyMultiple: 5, stockQuantity: 12 }
/** By twos at the ordinary price, from ten on by fives at the activity's. */
const activity = { productMinBuyMultiple: 2, minBuyMultiple: 5, minOrderQuantity: 10, stockQuantity: 100 }

test.each([
  [activity, 8, 'up', 10, ''],
  [activity, 10, 'up', 15, ''],
  [activity, 15, 'down', 10, ''],
  [activity, 10, 'down', 8, '购买数量低于活动起购量，将以原价购买，请在购物车中确认'],
  [plain, 5, 'down', 5, '该商品不能减少了'],
  [{ ...plain, stockQuantity: 10 }, 10, 'up', 10, '该商品不能增加了'],
  [{ ...plain, stockQuantity: 0 }, 5, 'up', 5, '该商品不能增加了'],
  [{ ...plain, stockQuantity: 0, isZeroStock: 'Y' }, 5, 'up', 10, ''],
] as const)('of %j, %i goes %s to %i: "%s"', (line, quantity, direction, next, notice) => {
  // The notice is compared as well: a step that is refused keeps the quantity and says why.
  expect(move(quantity, direction, lineTerms(line, false))).toEqual({ quantity: next, notice })
})

// Corrections go down to the grid: 13 becomes 10 by fives, 9 lies below the activity's start and
// becomes 8 by twos. Only 0 is raised, to the minimum of 5.
test.each([
  [plain, 7, false, 5],
  [plain, 12, false, 10],
  [plain, 12, true, 10],
  [plain, 23, true, 20],
  [plain, 0, false, 5],
  [activity, 13, false, 10],
  [activity, 9, false, 8],
  // Where nothing can be had, the server says so.
  [{ ...plain, stockQuantity: 3 }, 10, false, 10],
] as const)('of %j, %i (beyond the stock: %s) becomes %i', (line, wanted, sellsBeyondStock, quantity) => {
  expect(corrected(wanted, lineTerms(line, sellsBeyondStock))).toBe(quantity)
})

test('set meals end at their limit or at what the stock allows', () => {
  // Without a limit the stock alone counts, and a stock of 0 must stay 0 instead of passing for
  // unknown.
  expect([{ limitQuantity: 5, stockQuantity: 8 }, { limitQuantity: 5, stockQuantity: 3 }, { stockQuantity: 0 }]
    .map(meal => mealTerms(meal, false).max)).toEqual([5, 3, 0])
  // Selling beyond the stock lifts the set's own limit too.
  expect(mealTerms({ limitQuantity: 5, stockQuantity: 3 }, true).max).toBe(Infinity)
})
