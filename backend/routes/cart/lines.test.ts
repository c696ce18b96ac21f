import type { ShoppingCartItem } from '../../../src/records/cart.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('every spelling of the paths means the cart of the customer who is served', async () => {
  const ask = await phone().session('sales')
  const serve = (index: number) => ask(`/app/member/user/selectBranch?ettleAccountId=e${index}&buyersUserId=b${index}-u1`)
  const kinds = (items: ShoppingCartItem[]) => items.map(item => [item.skuId, item.quantity, item.batch])
  await serve(1003)
  await ask('/app/member/normalShoppingFlow/removeItem', { itemKeyList: (await ask('/app/member/normalShoppingFlow/getCart')).data.itemList.map((item: ShoppingCartItem) => item.itemKey) })
  const product = { skuId: 'k1006', quantity: 5 }
  for (const itemList of [[product], [product], [{ ...product, batch: null }]]) {
    expect((await ask('/app/member/normalShoppingFlow/batchAddItem', { itemList, shoppingCartType: 'NORMAL_CART' })).code).toBe('0')
  }
  const { data } = await ask('/pc/member/normalShoppingFlow/getCart')
  expect(kinds(data.itemList)).toEqual([['k1006', 15, '']])
  const changed = await ask('/wx/member/normalShoppingFlow/updateQuantity', { itemKey: data.itemList[0].itemKey, quantity: 20 })
  expect(kinds(changed.data.itemList)).toEqual([['k1006', 20, '']])

  await serve(1001)
  const late = await ask('/member/normalShoppingFlow/updateQuantity', { itemKey: data.itemList[0].itemKey, quantity: 25 })
  expect(late.code, 'a late change never meets another customer').toBe('1')
})
