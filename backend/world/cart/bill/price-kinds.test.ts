/*
 * Checks that the price offered for a product is the one the cart then charges. The first test
 * follows a customer whose share of a group buy runs out; the second compares list, price choice
 * and cart for the seeded goods on offer.
 */
import type { Trial } from '../fixture.ts'
import type { PriceActivity } from '../../promotions/promotions.ts'
import { expect, test } from 'vitest'
import { createWorld } from '../../../seed/index.ts'
import { goodsRecords } from '../../goods/goods-record.ts'
import { mayBuy } from '../../goods/goods.ts'
import { dealsOn, isAtOnce } from '../../promotions/deals.ts'
import { basketOf } from '../carts.ts'
import { addGoods } from '../changes/additions.ts'
import { placeOrder } from '../../orders/place-order.ts'
import { lotOf } from '../lines.ts'
import { cartView } from '../view/view.ts'
import { shop } from '../fixture.ts'
import { agreedPrice } from './agreed-prices.ts'
import { priceGroups } from './price-kinds.ts'

/**
 * Each customer may have 20 pieces at the price, which the order in the first test uses up
 * exactly.
 */
const sale = (activityId: string, price: number, more: Partial<PriceActivity> = {}): Trial<PriceActivity> => ({
  activityId,
  activityType: 'DISCOUNT',
  offers: new Map([['p1001', { price, quota: 90, perCustomer: 20, from: 1, step: 1 }]]),
  ...more,
})
/**
 * `atOnce` gives this group buy a cart of its own, so its price does not hold in the ordinary one.
 */
const group = sale('group', 700, { activityType: 'GROUP_ACTIVITY', group: { size: 2, joined: [], atOnce: true } })
const reduction: Trial = {
  activityId: 'full',
  activityType: 'FULL_REDUCE_SEND',
  productIds: ['p1001'],
  steps: [{ full: 5000, off: 1000, gifts: [] }],
}

test.each<[string, Trial, string, string]>([
  ['the full reduction', reduction, 'SALE_PRICE', '90.00'],
  ['the flash sale', sale('sale', 800), 'FIXE_ACTIVITY_PRICE', '80.00'],
])('who has used up his share of a group buy with a cart of its own buys in the ordinary one, with %s', (_, other, priceType, total) => {
  const { basket, customer, goods, view, world } = shop(group, other)
  const product = goods[0]!
  const first = () => priceGroups(basket, product)[0]
  expect(first()).toMatchObject({ price: '7.00', isActivity: 'Y' })
  placeOrder(world, { customer, salesmanId: 's1', lines: [{ productId: 'p1001', quantity: 20, price: 700, activityId: 'group' }] })

  // With "Y" the app would put it into the group buy's cart.
  expect(first()).toMatchObject({ priceType, isActivity: 'N' })
  // The chosen price must not become an agreed one, since that would shut out both promotions. Ten
  // pieces then cost 100.00 − 10.00 with the reduction, or 10 × 8.00 in the sale.
  addGoods(basket, [{ product, quantity: 10, lot: lotOf({}), agreed: agreedPrice(basket, product, { priceSource: priceType }, []) }])
  expect(view().productTotalAmount).toBe(total)
})

test('what lists say of goods on offer is asked for them and charged, for the least quantity as for ten', () => {
  const world = createWorld()
  const customer = world.customers.get('b1002')!
  const record = goodsRecords(world, customer)
  const onOffer = [...world.goods.values()].map(product => ({ product, deals: dealsOn(world, product.productId, customer) }))
    .filter(({ product, deals }) => mayBuy(customer, product) && deals.length)
  // Guards against a seed with hardly any offers, with which the loop would prove little.
  expect(onOffer.length).toBeGreaterThan(40)
  for (const { product, deals } of onOffer) {
    const { price, minOrderQuantity } = record(product)
    const [offered] = priceGroups(basketOf(world, customer), product)
    // Deals of a group buy with its own cart are priced only in that cart, and other deals only
    // outside it.
    const basket = basketOf(world, customer, deals.some(isAtOnce) ? 'GROUP_ACTIVITY_CART' : 'NORMAL_CART')
    // A deal tied to a lot is missed unless the line carries the same lot.
    const lot = lotOf({ batch: offered?.productBatch })
    const charged = [minOrderQuantity, 10].map((quantity) => {
      // Emptied for each quantity, so that the second is priced without the first.
      basket.cart.lines = []
      addGoods(basket, [{ product, quantity, lot }])
      return cartView(basket).itemList[0]?.originalUnitPrice
    })
    expect([offered?.price, ...charged], product.productId).toEqual([price, price, price])
  }
})
