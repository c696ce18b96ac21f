/*
 * Checks which lines of a cart are corrected or merely remarked on, and how a long list of such
 * news is cut down to a toast.
 */
import type { ShoppingCartItem } from '@/records/cart/cart'
import { expect, test } from 'vitest'
import { checkQuantities, noticeOf } from './first-check'

/**
 * By default sold in fives with 20 in stock, so each line below names only what sets it apart.
 */
const line = (itemKey: string, quantity: number, more: Partial<ShoppingCartItem> = {}) =>
  ({ itemKey, quantity, shoppingCartItemType: 'NORMAL', productMinBuyMultiple: 5, stockQuantity: 20, ...more }) as ShoppingCartItem
const meal: Partial<ShoppingCartItem> = { activityId: 'm', activityType: 'DISCOUNT_PACKAGE', shoppingCartItemType: 'FIX_DISCOUNT_PACKAGE' }
const packs = [line('goods', 40, { productMinBuyMultiple: 1 })]

const cart = {
  itemList: [
    line('odd', 7, { drugNm: '甲硝唑片' }),
    line('scarce', 25),
    line('right', 10),
    line('uncounted', 7, { isZeroStock: 'Y' }),
    line('untold', 7, { quantity: undefined }),
    line('dear', 5, { minOrderQuantity: 10, minBuyMultiple: 5 }),
    line('meal', 40, { ...meal, minBuyMultiple: 1, itemDetailList: packs }),
  ],
  invalidItemList: [line('gone', 7)],
}

// 7 falls to 5, the multiple, and 25 to 20, the stock. `dear` keeps its 5 but gets a notice, being
// below the 10 that the activity asks for. The meal appears once, without its goods. Selling
// beyond stock switches the whole check off.
test('the whole cart is held to what can be sold, sets as sets', () => {
  const found = checkQuantities(cart, false)
  expect(found[1]!.notice).toBe('【甲硝唑片】加购数量已调整为：5，请在购物车中确认最终数量')
  expect(found.map(({ itemKey, sold, isCorrected }) => [itemKey, sold, isCorrected])).toEqual([
    ['meal', 20, true],
    ['odd', 5, true],
    ['scarce', 20, true],
    ['dear', 5, false],
  ])
  expect(checkQuantities(cart, true)).toEqual([])
})

// The corrected one, 3, moves to the front; three are named and the last line counts all five.
test('of a long list that has changed no more is said than can be read', () => {
  const news = [false, false, false, true, false].map((isCorrected, place) => ({ itemKey: '', sold: 1, isCorrected, notice: `${place}` }))
  expect(noticeOf(news).split('\n')).toEqual(['3', '0', '1', '共5种商品的数量或价格有变化，请在购物车中确认'])
  expect(noticeOf(news.slice(0, 2))).toBe('0\n1')
})
