/*
 * Checks how goodsOf works together with the remarks and the content comparison of the settlement.
 * Remarks must stay with their goods when the order changes, and contentOf must differ once goods,
 * lots or quantities do.
 */
import type { ShoppingCartItem } from '@/records/cart/cart'
import { expect, test } from 'vitest'
import { contentOf, remarksFor, setRemark } from '@/components/settlement/goods-remarks'
import { goodsOf } from './goods'

const item = (itemKey: string, shoppingCartItemType: string, more: object = {}) =>
  ({ itemKey, shoppingCartItemType, sort: 0, ...more }) as ShoppingCartItem

test('a remark names its goods, also those of a set meal and those with a "-" in their key', () => {
  // The meal is replaced by its one part, and 'hollow', without parts, adds nothing. So goods[1]
  // is 'b' inside 'meal'.
  const goods = goodsOf({ itemList: [
    item('a-1', 'NORMAL'),
    item('meal', 'FIX_DISCOUNT_PACKAGE', { itemDetailList: [item('b', 'NORMAL', { sort: 1 })] }),
    item('hollow', 'FIX_DISCOUNT_PACKAGE'),
  ] })
  const remarks = new Map()
  setRemark(remarks, goods[0]!, '冷藏')
  setRemark(remarks, goods[1]!, '易碎')
  // Clearing a remark keeps its entry with an empty text, so the result below still lists 'a-1'.
  setRemark(remarks, goods[0]!, '')
  expect(remarksFor(goods, remarks)).toEqual([
    { itemKey: 'a-1', detailItemKey: '', sort: 0, shoppingCartItemType: 'NORMAL', productRemark: '' },
    { itemKey: 'meal', detailItemKey: 'b', sort: 1, shoppingCartItemType: 'NORMAL', productRemark: '易碎' },
  ])
})

test('a remark stays with its goods when others before them leave the order, but not with those', () => {
  // The line 'b' moves from sort 2 to sort 1 between the two orders. Its remark must still be
  // found, so sort can't identify goods, yet the result carries the new sort.
  const at = (sort: number, itemKey: string) => item(itemKey, 'NORMAL', { sort })
  const remarks = new Map()
  const [dearer, last] = goodsOf({ itemList: [at(1, 'a|beyond'), at(2, 'b')] })
  setRemark(remarks, dearer!, '易碎')
  setRemark(remarks, last!, '冷藏')
  // The key 'a' is not 'a|beyond', so the remark of the goods that left must not pass to it.
  expect(remarksFor(goodsOf({ itemList: [at(0, 'a'), at(1, 'b')] }), remarks))
    .toEqual([{ itemKey: 'b', detailItemKey: '', sort: 1, shoppingCartItemType: 'NORMAL', productRemark: '冷藏' }])
})

/**
 * Lot and quantity belong to the part 'b', not to the line of the meal, so comparing the outer
 * lines alone would miss a change.
 */
const meal = (batch: string, quantity = 2) =>
  item('meal', 'FIX_DISCOUNT_PACKAGE', { itemDetailList: [item('b', 'NORMAL', { batch, quantity })] })
const line = item('a', 'NORMAL', { productCode: 'SP1', quantity: 5 })
const gift = item('g', 'APPOINT_PRESENT', { productCode: 'SP2', quantity: 1 })

// Each row changes one thing about the order of line and gift, and each must give another content.
test.each([
  ['a gift that is gone', [line]],
  ['other goods on the same line', [{ ...line, productCode: 'SP3' }, gift]],
  ['fewer of them', [{ ...line, quantity: 4 }, gift]],
  ['a set meal more', [line, gift, meal('A')]],
])('%s makes it another order', (_, itemList) => {
  expect(contentOf(goodsOf({ itemList }))).not.toBe(contentOf(goodsOf({ itemList: [line, gift] })))
})

test('a set meal is the same as long as its goods, their lots and quantities are', () => {
  const content = (...meals: ShoppingCartItem[]) => contentOf(goodsOf({ itemList: meals }))
  // A different price alone leaves the content the same.
  expect(content(meal('A'))).toBe(content({ ...meal('A'), originalTotalPrice: '9.00' }))
  expect(content(meal('A'))).not.toBe(content(meal('B')))
  expect(content(meal('A'))).not.toBe(content(meal('A', 3)))
})
