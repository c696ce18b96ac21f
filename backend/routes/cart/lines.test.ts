/*
 * Drives the cart routes over a signed-in session and compares the returned lines. The first test
 * mixes the path prefixes and then changes customers; the second walks three lines through
 * ticking, quantity changes and removal. Both empty the cart first, and every step builds on the
 * state the one before has left.
 */
import type { ShoppingCartItem } from '../../../src/records/cart/cart.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('every spelling of the paths means the cart of the customer who is served', async () => {
  const ask = await phone().session('sales')
  // One index names both the account and its user: 1003 gives e1003 and b1003-u1.
  const serve = (index: number) => ask(`/app/member/user/selectBranch?ettleAccountId=e${index}&buyersUserId=b${index}-u1`)
  const kinds = (items: ShoppingCartItem[]) => items.map(item => [item.skuId, item.quantity, item.batch])
  await serve(1003)
  // Without this, lines already in the cart would upset the exact comparisons below.
  await ask('/app/member/normalShoppingFlow/removeItem', {
    itemKeyList: (await ask('/app/member/normalShoppingFlow/getCart')).data.itemList.map((item: ShoppingCartItem) => item.itemKey),
  })
  const product = { skuId: 'k1006', quantity: 5 }
  // Three additions of 5 must merge into one line of 15, so a null batch has to count as the same
  // lot as an absent one.
  for (const itemList of [[product], [product], [{ ...product, batch: null }]]) {
    expect((await ask('/app/member/normalShoppingFlow/batchAddItem', { itemList, shoppingCartType: 'NORMAL_CART' })).code).toBe('0')
  }
  // Added under /app, read under /pc and changed under /wx: all three must reach the same cart.
  const { data } = await ask('/pc/member/normalShoppingFlow/getCart')
  expect(kinds(data.itemList)).toEqual([['k1006', 15, '']])
  const changed = await ask('/wx/member/normalShoppingFlow/updateQuantity', { itemKey: data.itemList[0].itemKey, quantity: 20 })
  expect(kinds(changed.data.itemList)).toEqual([['k1006', 20, '']])

  await serve(1001)
  // The key comes from customer 1003's cart while 1001 is served, so it must be refused rather
  // than change a line there.
  const late = await ask('/member/normalShoppingFlow/updateQuantity', { itemKey: data.itemList[0].itemKey, quantity: 25 })
  expect(late.code, 'a late change never meets another customer').toBe('1')
})

test('lines are ticked, changed and removed, and no other line with them', async () => {
  const ask = await phone().session('sales')
  await ask('/app/member/user/selectBranch?ettleAccountId=e1001&buyersUserId=b1001-u1')
  const flow = async (path: string, body?: unknown): Promise<ShoppingCartItem[]> =>
    (await ask(`/app/member/normalShoppingFlow/${path}`, body)).data.itemList
  await flow('removeItem', { itemKeyList: (await flow('getCart')).map(item => item.itemKey) })
  await ask('/app/member/normalShoppingFlow/batchAddItem', {
    itemList: ['k1006', 'k1010', 'k1014'].map(skuId => ({ skuId, quantity: 5 })),
    shoppingCartType: 'NORMAL_CART',
  })
  // Keys are looked up by SKU, which works because each product stands on one line here.
  const keys = Object.fromEntries((await flow('getCart')).map(item => [item.skuId, item.itemKey]))
  // A line is shown as its tick and quantity, such as 'Y 5', and a removed line is missing from
  // the object.
  const shown = (items: ShoppingCartItem[]) => Object.fromEntries(items.map(item => [item.skuId, `${item.selected} ${item.quantity}`]))

  // New lines start ticked, so one flip turns k1010 to N and leaves its neighbours at Y.
  expect(shown(await flow('updateSelected', { itemKey: keys.k1010 }))).toEqual({ k1006: 'Y 5', k1010: 'N 5', k1014: 'Y 5' })
  expect(shown(await flow('updateAllSelected?isSelected=N'))).toEqual({ k1006: 'N 5', k1010: 'N 5', k1014: 'N 5' })
  expect(shown(await flow('updateAllSelected?isSelected=Y'))).toEqual({ k1006: 'Y 5', k1010: 'Y 5', k1014: 'Y 5' })
  // A check found less of one, and nothing of another.
  const batchItemNumList = [{ itemKey: keys.k1006, quantity: 2 }, { itemKey: keys.k1010, quantity: 0 }]
  // k1006 drops to 2, k1010 disappears at 0, and k1014 is not named and keeps 'Y 5'.
  expect(shown(await flow('batchUpdateItemNum', { batchItemNumList }))).toEqual({ k1006: 'Y 2', k1014: 'Y 5' })
  expect(shown(await flow('removeItem', { itemKeyList: [keys.k1006] }))).toEqual({ k1014: 'Y 5' })
})
