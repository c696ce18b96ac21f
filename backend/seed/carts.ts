/*
 * Fills the carts of up to twelve customers with the goods of a recent order. The orders must be
 * in the world before this runs, as must the customers and goods they point to.
 */
import type { Addition } from '../world/cart/additions.ts'
import type { Basket, Carts } from '../world/cart/carts.ts'
import type { World } from '../world/world.ts'
import { Refusal } from '../answer.ts'
import { addGoods } from '../world/cart/additions.ts'
import { noLot } from '../world/cart/lines.ts'

/** What cannot be bought any more is left out. */
function put(basket: Basket, addition: Addition) {
  // Goods are added one at a time, so a refusal costs only that line. Any other error is thrown on
  // and stops the seeding.
  try { addGoods(basket, [addition]) }
  catch (reason) { if (!(reason instanceof Refusal)) throw reason }
}

/** Some customers left goods in their carts. */
export function fillCarts(world: World, carts: Carts) {
  // A later order replaces an earlier one of the same buyer, so each buyer keeps his last among
  // these sixty.
  const last = new Map([...world.orders.values()].slice(-60).map(order => [order.buyersId, order]))
  for (const order of [...last.values()].slice(0, 12)) {
    const customer = world.customers.get(order.buyersId)!
    const basket = { world, customer, cart: carts.of(customer) }
    for (const { productId, quantity } of order.lines) put(basket, { goods: world.goods.get(productId)!, quantity, lot: noLot })
  }
}
