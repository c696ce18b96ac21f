/*
 * Keeps the carts that a promoter fills for his customers, one for each pair of salesman and
 * customer, and turns them into orders. Apart from the list of carts, each request passes asked,
 * which reads the body and finds the basket for the customer named in it. The handler then works
 * on that basket in place. Changes are answered with the whole cart or settlement as it stands
 * afterwards, so the client need not ask again.
 */
import type { Context } from 'hono'
import type { PageQuery, YesNo } from '../../../src/records/app/page.ts'
import type { PopularizeOrderSaveVo, SavedPromoterOrder } from '../../../src/records/promoters/promoter-cart.ts'
import type { Env } from '../../caller.ts'
import type { Basket } from '../../world/promoters/carts.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, caller, customerOf, family, ownCustomers } from '../../caller.ts'
import { cartCustomer, cartRecord } from '../../world/promoters/cart-view.ts'
import { add, lineOf, objections, promoterBasket, promoterCarts, setQuantity } from '../../world/promoters/carts.ts'
import { chooseAddress, chooseWay, promoterSettlement, submitPromoted } from '../../world/promoters/submission.ts'

/** A promoter's carts for his customers. */
export const promoterCart = family()

/**
 * One shape for the bodies of several requests. Each of them sends only some of the fields, which
 * is why asked hands it out as partial.
 */
interface Wish {
  buyersId: string
  isSettle: YesNo
  objId: string
  itemKey: string
  itemKeyList: string[]
  quantity: number
  isAllSelected: YesNo
  receiverAddressId: string
  paymentWayCode: string
}

async function asked<T extends object = Wish>(c: Context<Env>): Promise<{ basket: Basket, wish: Partial<T> }> {
  // buyersId is added to whatever body type is asked for, because the basket cannot be found
  // without it.
  const wish = await bodyOf<T & { buyersId: string }>(c)
  return { wish, basket: promoterBasket(c.get('world'), caller(c).account.salesmanId, customerOf(c, wish.buyersId)) }
}

promoterCart.post('/app/productPopularize/cart/pageBuyersCartList', async (c) => {
  const { carts } = c.get('world').of(promoterCarts)
  const found = ownCustomers(c).flatMap((customer) => {
    // The key is the salesman id, a space and the customer id; if its form changes where carts are
    // stored, it must change here too.
    const cart = carts.get(`${caller(c).account.salesmanId} ${customer.buyersId}`)
    // flatMap swallows the empty array, so customers without a cart, or with an empty one, do not
    // appear and do not count for the paging.
    return cart?.lines.length ? cartCustomer(customer, cart) : []
  })
  return ok(pageOf(found, await bodyOf<PageQuery>(c)))
})

promoterCart.post('/app/productPopularize/cart/getCart', async (c) => {
  const { basket, wish } = await asked(c)
  // The same address serves the cart and the settlement page; isSettle tells which view is wanted.
  return ok(wish.isSettle === 'Y' ? promoterSettlement(basket) : cartRecord(basket))
})

/** What changes a cart; the answer is the cart after it. */
const changes: Record<string, (basket: Basket, wish: Partial<Wish>) => void> = {
  // The names of these entries are also the last part of their addresses, so renaming one changes
  // a route.
  addItem: (basket, { objId, quantity }) => add(basket, objId, quantity),
  updateQuantity: (basket, { itemKey, quantity }) => setQuantity(basket, itemKey, quantity),
  updateSelected: (basket, { itemKey }) => {
    const line = lineOf(basket, itemKey)
    // This is a toggle: the same request sent twice restores the former state.
    line.selected = !line.selected
  },
  updateAllSelected: ({ cart }, { isAllSelected }) => {
    // Anything but 'Y' clears the selection of every line.
    for (const line of cart.lines) line.selected = isAllSelected === 'Y'
  },
  removeItem: ({ cart }, { itemKeyList = [] }) => {
    // Keys that match no line are ignored, and a request without a list removes nothing.
    cart.lines = cart.lines.filter(line => !itemKeyList.includes(line.itemKey))
  },
}

// Makes a route of each entry above, so a new kind of change needs only an entry there.
for (const [name, change] of Object.entries(changes)) {
  promoterCart.post(`/app/productPopularize/cart/${name}`, async (c) => {
    const { basket, wish } = await asked(c)
    change(basket, wish)
    return ok(cartRecord(basket))
  })
}

promoterCart.post('/app/productPopularize/cart/settleCheck', async (c) => {
  const { basket, wish } = await asked(c)
  // Changes nothing itself; a request without keys is checked with an empty list.
  return ok(objections(basket, wish.itemKeyList ?? []))
})

promoterCart.post('/app/productPopularize/cart/updateAddress', async (c) => {
  const { basket, wish } = await asked(c)
  // The address is set before the settlement is worked out, so the answer already reflects it.
  chooseAddress(basket, wish.receiverAddressId)
  return ok(promoterSettlement(basket))
})

promoterCart.post('/app/productPopularize/cart/updatePaymentWay', async (c) => {
  const { basket, wish } = await asked(c)
  chooseWay(basket, wish.paymentWayCode)
  // isNoDiscount comes after the spread, so it is 'N' whatever the settlement holds.
  return ok({ ...promoterSettlement(basket), isNoDiscount: 'N' })
})

promoterCart.post('/app/productPopularize/cart/saveOrder', async (c) => {
  // Saving has a body type of its own in place of Wish, but the basket is found in the same way.
  const { basket, wish } = await asked<PopularizeOrderSaveVo>(c)
  const { orderId, processStatCode } = submitPromoted(basket, wish)
  // The client knows the order's processStatCode as orderStatus.
  return ok({ orderId, orderStatus: processStatCode } satisfies SavedPromoterOrder)
})
