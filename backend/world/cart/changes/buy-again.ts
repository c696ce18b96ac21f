import type { BoughtAgain } from '../../../../src/records/cart/add-to-cart.ts'
import type { Order } from '../../orders/orders.ts'
import type { Basket } from '../carts.ts'
import { Refusal } from '../../../answer.ts'
import { addGoods } from './additions.ts'
import { noLot } from '../lines.ts'

/** Puts what an order was made of into the cart again, as far as it can still be had, and names the rest. */
export function buyAgain(basket: Basket, { lines }: Order): BoughtAgain {
  const refusals = lines.flatMap(({ productId, quantity }) => {
    const product = basket.world.goods.get(productId)!
    try {
      addGoods(basket, [{ product, quantity, lot: noLot }])
      return []
    }
    catch (refusal) {
      if (refusal instanceof Refusal) return { product, refusal }
      throw refusal
    }
  })
  if (refusals.length === lines.length) throw refusals[0]!.refusal
  return {
    // Most reasons begin with the name themselves.
    refusedList: refusals.map(({ product: { drugNm, spec }, refusal }) =>
      ({ drugNm, spec, reason: refusal.message.replace(drugNm, '').replace(/^[：的]/, '') })),
  }
}
