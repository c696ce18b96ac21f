/*
 * Registers the routes that put things into a cart: goods at today's price, goods at a chosen
 * price, gifts, set meals, redemptions and the goods of an earlier order. They attach to the flow
 * of lines.ts when this module is imported, so the import has to happen before flow is mounted.
 * Each handler turns the request into products and lots and leaves the change to the world's
 * functions.
 */
import type { BatchAddition, ItemAddition, PriceAddItem } from '../../../src/records/cart/add-to-cart.ts'
import { ok, refuse } from '../../answer.ts'
import { bodyOf, caller } from '../../caller.ts'
import { addGoods, goodsOfSku } from '../../world/cart/changes/additions.ts'
import { agreedPrice } from '../../world/cart/bill/agreed-prices.ts'
import { setGift } from '../../world/cart/changes/gifts.ts'
import { addSetMeal, redeem } from '../../world/cart/changes/sets.ts'
import { lotOf } from '../../world/cart/lines.ts'
import { cartView } from '../../world/cart/view/view.ts'
import { buyAgain } from '../../world/cart/changes/buy-again.ts'
import { visibleOrder } from '../orders/order-views.ts'
import { basket, cartKind, flow } from './lines.ts'

/** Goods at the price that holds today. */
flow.post('/batchAddItem', async (c) => {
  const { itemList = [], shoppingCartType } = await bodyOf<BatchAddition>(c)
  // This basket serves only to reach the world; the goods go to the cart of the requested kind
  // below.
  const { world } = basket(c)
  addGoods(
    basket(c, cartKind(shoppingCartType)),
    itemList.map(item => ({ product: goodsOfSku(world, item.skuId), quantity: item.quantity, lot: lotOf(item) })),
  )
  return ok()
})

/** Goods at a chosen price, and gifts. */
flow.post('/lht/priceAddItem', async (c) => {
  const { itemList = [] } = await bodyOf<{ itemList: Partial<PriceAddItem>[] }>(c)
  const asked = basket(c)
  const { rights } = caller(c).account
  // Splits the list in two, gifts first and bought goods second. An item without a priceType
  // counts as bought.
  const [gifts, bought] = [true, false].map(given => itemList.filter(item => (item.priceType === 'PRESENT_PRICE') === given))
  if (bought!.length) {
    // Each line carries its own agreed price, worked out from the basket, the product, the request
    // and the caller's rights.
    addGoods(asked, bought!.map((item) => {
      const product = goodsOfSku(asked.world, item.skuId)
      return {
        product,
        quantity: item.quantity ?? 0,
        lot: lotOf(item),
        agreed: agreedPrice(asked, product, item, rights),
        covers: item.coverQuantity,
      }
    }))
  }
  if (gifts!.length && !rights.includes('CartAppointProduct')) refuse('1', '您没有添加附赠商品的权限')
  for (const gift of gifts!) setGift(asked, gift)
  return ok()
})

/** A product straight from a list, a set meal or a redemption. */
flow.post('/addItem', async (c) => {
  const item = await bodyOf<ItemAddition>(c)
  const asked = basket(c)
  // Stays empty for redemptions and set meals; only a plain product reports the key of its line.
  let currentItemKey = ''
  // The item type picks the path, and whatever is not listed is taken as a plain product with its
  // SKU in objId. One product is passed, so its key is the first of the result.
  if (item.itemType === 'ADDITIONAL') redeem(asked, item)
  else if (item.itemType === 'FIX_DISCOUNT_PACKAGE' || item.itemType === 'COLLOCATE_DISCOUNT_PACKAGE') addSetMeal(asked, item)
  else currentItemKey = addGoods(asked, [{
    product: goodsOfSku(asked.world, item.objId),
    quantity: item.quantity ?? 0,
    lot: lotOf({}),
  }])[0]!
  // The view is made after the addition and therefore includes it.
  return ok({ currentItemKey, itemList: cartView(asked).itemList })
})

flow.get('/buyAgain', c => ok(buyAgain(basket(c), visibleOrder(c, c.req.query('orderId')))))
