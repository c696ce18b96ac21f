import type { ShoppingCartItem } from '@/records/cart/cart'
import { expect, test } from 'vitest'
import { checkQuantities } from './first-check'

const line = (itemKey: string, quantity: number, more: Partial<ShoppingCartItem> = {}) =>
  ({ itemKey, quantity, shoppingCartItemType: 'NORMAL', productMinBuyMultiple: 5, stockQuantity: 20, ...more }) as ShoppingCartItem
const meal: Partial<ShoppingCartItem> = { activityId: 'm', activityType: 'DISCOUNT_PACKAGE', shoppingCartItemType: 'FIX_DISCOUNT_PACKAGE' }
const packs = [line('goods', 40, { productMinBuyMultiple: 1 })]

const cart = {
  itemList: [
    line('odd', 7),
    line('scarce', 25),
    line('right', 10),
    line('uncounted', 7, { isZeroStock: 'Y' }),
    line('dear', 5, { minOrderQuantity: 10, minBuyMultiple: 5 }),
    line('meal', 40, { ...meal, minBuyMultiple: 1, itemDetailList: packs }),
  ],
  invalidItemList: [line('gone', 7)],
}

test('the whole cart is held to what can be sold, sets as sets', () => {
  expect(checkQuantities(cart, false).map(({ itemKey, sold, isCorrected }) => [itemKey, sold, isCorrected])).toEqual([
    ['meal', 20, true],
    ['odd', 5, true],
    ['scarce', 20, true],
    ['dear', 5, false],
  ])
  expect(checkQuantities(cart, true)).toEqual([])
})
