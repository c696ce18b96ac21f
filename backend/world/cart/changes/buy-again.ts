import type { Order } from '../../orders/orders.ts'
import type { Basket } from '../carts.ts'
import { Refusal } from '../../../answer.ts'
import { addGoods } from './additions.ts'
import { noLot } from '../lines.ts'

/** Puts what an order was made of into the cart again, as far as it can still be had. */
export function buyAgain(basket: Basket, { lines }: Order) {
  const refusals = lines.flatMap(({ productId, quantity }) => {
    try {
      addGoods(basket, [{ product: basket.world.goods.get(productId)!, quantity, lot: noLot }])
      return []
    }
    catch (reason) {
      if (reason instanceof Refusal) return reason
      throw reason
    }
  })
  if (refusals.length === lines.length) throw refusals[0]
}
