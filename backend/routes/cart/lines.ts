/*
 * Holds the shared flow and basket of the cart routes, along with the handlers that show the cart
 * and edit its lines. A handler builds the basket from the served customer and the calling
 * salesman, applies a change, and mostly answers with the cart as it then stands. Prices and
 * discounts are read from a bill made from the basket. The sibling route modules import flow and
 * basket from here and add their own routes.
 */
import type { Context } from 'hono'
import type { ShoppingCartType } from '../../../src/records/cart/cart.ts'
import type { UnreachedRedemptions } from '../../../src/records/cart/cart-discount.ts'
import type { Env } from '../../caller.ts'
import type { Basket } from '../../world/cart/carts.ts'
import { ok, refuse } from '../../answer.ts'
import { bodyOf, callingSalesman, family, servedCustomer } from '../../caller.ts'
import { billOf } from '../../world/cart/bill/bill.ts'
import { basketOf } from '../../world/cart/carts.ts'
import { checkSettlement } from '../../world/cart/settlement/checks.ts'
import { redemptionsOf } from '../../world/cart/view/discount-view.ts'
import { chooseProxy, flipSelected, remove, removeInvalid, selectAll, setLot, setQuantities } from '../../world/cart/changes/edits.ts'
import { noticesOf } from '../../world/cart/view/notices.ts'
import { findAddOn } from '../../world/cart/bill/redemptions.ts'
import { lotOf } from '../../world/cart/lines.ts'
import { settlementBill } from '../../world/cart/settlement/terms.ts'
import { cartView, emptyCart } from '../../world/cart/view/view.ts'

/** The paths of a cart's operations begin in several ways, and all mean the same cart. */
export const flow = family()

/** The cart of the customer who is served. */
export const basket = (c: Context<Env>, kind?: ShoppingCartType): Basket => ({
  ...basketOf(c.get('world'), servedCustomer(c) ?? refuse('1', '请选择您要服务的客户'), kind),
  salesman: callingSalesman(c),
})

/**
 * Builds the basket anew, so it shows only what an edit has kept in the world. A change made just
 * to the earlier basket object's own fields would be lost.
 */
const whole = (c: Context<Env>) => ok(cartView(basket(c)))

/**
 * Narrows free text to a known kind: anything but 'GROUP_ACTIVITY_CART', including nothing at all,
 * means the normal cart.
 */
export const cartKind = (text?: string): ShoppingCartType => text === 'GROUP_ACTIVITY_CART' ? text : 'NORMAL_CART'

// Looking at the cart is allowed before a customer is chosen; basket would refuse.
flow.get('/getCart', c => ok(servedCustomer(c) ? cartView(basket(c)) : emptyCart))

flow.post('/updateQuantity', async (c) => {
  const asked = basket(c)
  // Must be made before the quantity changes, because noticesOf compares it with the bill made
  // afterwards.
  const before = billOf(asked)
  setQuantities(asked, [await bodyOf<{ itemKey: string, quantity: number }>(c)])
  const after = billOf(asked)
  // The later bill is handed to cartView too, so the cart and its notices rest on the same
  // figures.
  return ok({ ...cartView(asked, after), ...noticesOf(before, after) })
})

/** The quantities that a check has named; a line of which nothing is left goes. */
flow.post('/batchUpdateItemNum', async (c) => {
  const { batchItemNumList = [] } = await bodyOf<{ batchItemNumList: { itemKey: string, quantity: number }[] }>(c)
  const asked = basket(c)
  // Lines at zero are removed and the others are set, so setQuantities never receives a zero from
  // here. With k1006 at 2 and k1010 at 0, the first is set and the second goes.
  remove(asked, batchItemNumList.filter(item => item.quantity === 0).map(item => item.itemKey))
  setQuantities(asked, batchItemNumList.filter(item => item.quantity !== 0))
  return whole(c)
})

flow.post('/updateSelected', async (c) => {
  flipSelected(basket(c), (await bodyOf<{ itemKey: string }>(c)).itemKey)
  return whole(c)
})

flow.get('/updateAllSelected', (c) => {
  // An absent isSelected counts as unticking, like every value other than 'Y'.
  selectAll(basket(c), c.req.query('isSelected') === 'Y')
  return whole(c)
})

flow.post('/removeItem', async (c) => {
  // Without a list, remove gets an empty one.
  remove(basket(c), (await bodyOf<{ itemKeyList: string[] }>(c)).itemKeyList ?? [])
  return whole(c)
})

flow.get('/clearInvalidItem', (c) => {
  removeInvalid(basket(c))
  return whole(c)
})

flow.post('/lht/updateItemBatch', async (c) => {
  // What remains beside the key is the lot, which lotOf brings into the form that setLot takes.
  const { itemKey, ...lot } = await bodyOf<{ itemKey: string, batch: string, batchNumber: string, batchId: string }>(c)
  setLot(basket(c), itemKey, lotOf(lot))
  return whole(c)
})

flow.get('/updateBuyersIpNum', (c) => {
  chooseProxy(basket(c), c.req.query('ipNum'))
  return ok()
})

flow.get('/getAddRedemptionProduct', (c) => {
  const asked = basket(c)
  // An absent id is looked up as an empty string, and an activity that is not found ends the
  // request here.
  const activity = findAddOn(asked.world, c.req.query('additionalActivityId') ?? '') ?? refuse('1', '换购活动已结束')
  const { offers, amounts } = redemptionsOf(asked, billOf(asked), activity, false)
  // The satisfies clause has the compiler check these two fields against the record the client
  // expects.
  return ok({ additionalProductList: offers, additionalAmountMap: amounts } satisfies UnreachedRedemptions)
})

flow.get('/checkSettlement', (c) => {
  const asked = basket(c, cartKind(c.req.query('shoppingCartType')))
  // The bill is made from the same basket that is checked, so both concern the same kind of cart.
  return ok(checkSettlement(asked, settlementBill(asked)))
})
