/*
 * Serves the shopping cart of the customer who is being served. A handler finds the cart through
 * basket, passes the change to the world's edit functions, and answers with the whole cart, so the
 * client can redraw from one response. The routes gather on flow, which is then mounted under
 * several prefixes.
 */
import type { Context } from 'hono'
import type { BatchAddition } from '../../src/records/add-to-cart.ts'
import type { ShoppingCartType } from '../../src/records/cart.ts'
import type { Env } from '../caller.ts'
import { ok, refuse } from '../answer.ts'
import { bodyOf, family, servedCustomer } from '../caller.ts'
import { addGoods, goodsOfSku, lotOf } from '../world/cart/additions.ts'
import { basketOf } from '../world/cart/carts.ts'
import { flipSelected, remove, removeInvalid, selectAll, setLot, setQuantities } from '../world/cart/edits.ts'
import { cartView, emptyCart } from '../world/cart/view.ts'

/** The paths of a cart's operations begin in several ways, and all mean the same cart. */
const flow = family()

/** The cart of the customer who is served. */
export const basket = (c: Context<Env>, kind?: ShoppingCartType) =>
  basketOf(c.get('world'), servedCustomer(c) ?? refuse('1', '请选择您要服务的客户'), kind)

/**
 * Fetches the basket again after the change, so a handler that worked on a particular kind has to
 * pass the same kind here.
 */
const whole = (c: Context<Env>, kind?: ShoppingCartType) => ok(cartView(basket(c, kind)))

// With nobody served this shows an empty cart, whereas the other routes are refused by basket.
flow.get('/getCart', c => ok(servedCustomer(c) ? cartView(basket(c)) : emptyCart))

flow.post('/updateQuantity', async (c) => {
  // One change travels as a list of one, so single and batch updates share setQuantities.
  setQuantities(basket(c), [await bodyOf<{ itemKey: string, quantity: number }>(c)])
  return whole(c)
})

flow.post('/batchUpdateItemNum', async (c) => {
  const { batchItemNumList = [] } = await bodyOf<{ batchItemNumList: { itemKey: string, quantity: number }[] }>(c)
  setQuantities(basket(c), batchItemNumList)
  return whole(c)
})

flow.post('/updateSelected', async (c) => {
  flipSelected(basket(c), (await bodyOf<{ itemKey: string }>(c)).itemKey)
  return whole(c)
})

flow.get('/updateAllSelected', (c) => {
  // Only 'Y' ticks the lines; any other value, or none, unticks them.
  selectAll(basket(c), c.req.query('isSelected') === 'Y')
  return whole(c)
})

flow.post('/removeItem', async (c) => {
  remove(basket(c), (await bodyOf<{ itemKeyList: string[] }>(c)).itemKeyList ?? [])
  return whole(c)
})

flow.get('/clearInvalidItem', (c) => {
  removeInvalid(basket(c))
  return whole(c)
})

flow.post('/lht/updateItemBatch', async (c) => {
  // The key is split off so that lotOf receives only the fields that describe the lot.
  const { itemKey, ...lot } = await bodyOf<{ itemKey: string, batch: string, batchNumber: string, batchId: string }>(c)
  setLot(basket(c), itemKey, lotOf(lot))
  return whole(c)
})

flow.post('/batchAddItem', async (c) => {
  const { itemList = [], shoppingCartType } = await bodyOf<BatchAddition>(c)
  // All items are resolved to goods and lots first, then added in a single call.
  addGoods(basket(c, shoppingCartType), itemList.map(item => ({ goods: goodsOfSku(c.get('world'), item.skuId), quantity: item.quantity, lot: lotOf(item) })))
  return whole(c, shoppingCartType)
})

export const cart = family()

// Mounting comes last because Hono's route copies the routes registered so far. The empty
// beginning serves the bare /member path.
for (const beginning of ['/app', '/pc', '/wx', '']) cart.route(`${beginning}/member/normalShoppingFlow`, flow)
