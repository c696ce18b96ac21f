import type { ShoppingCartItem } from '@/records/cart/cart'
import { expect, test } from 'vitest'
import { setRemark } from '@/components/settlement/goods-remarks'
import { goodsOf } from './goods'

const item = (itemKey: string, shoppingCartItemType: string, more: object = {}) =>
  ({ itemKey, shoppingCartItemType, sort: 0, ...more }) as ShoppingCartItem

test('a remark names its goods, also those of a set meal and those with a "-" in their key', () => {
  const goods = goodsOf({ itemList: [
    item('a-1', 'NORMAL'),
    item('meal', 'FIX_DISCOUNT_PACKAGE', { itemDetailList: [item('b', 'NORMAL', { sort: 1 })] }),
    item('hollow', 'FIX_DISCOUNT_PACKAGE'),
  ] })
  const remarks = new Map()
  setRemark(remarks, goods[0]!, '冷藏')
  setRemark(remarks, goods[1]!, '易碎')
  setRemark(remarks, goods[0]!, '')
  expect([...remarks.values()]).toEqual([
    { itemKey: 'a-1', detailItemKey: '', sort: 0, shoppingCartItemType: 'NORMAL', productRemark: '' },
    { itemKey: 'meal', detailItemKey: 'b', sort: 1, shoppingCartItemType: 'NORMAL', productRemark: '易碎' },
  ])
})
