import type { BoughtAgain } from '../../../../src/records/cart/add-to-cart.ts'
import type { Order } from '../../orders/orders.ts'
import type { Product } from '../../goods/goods.ts'
import type { Basket } from '../carts.ts'
import { Refusal } from '../../../answer.ts'
import { addGoods } from './additions.ts'
import { noLot } from '../lines.ts'

const againInCart = new Refusal('1', '换购商品，请在购物车中重新换购')

/** Puts what an order was made of into the cart again, as far as it can still be had, and names the rest. */
export function buyAgain(basket: Basket, { lines }: Order): BoughtAgain {
  const goodsOf = ({ productId }: Order['lines'][number]) => basket.world.goods.get(productId)!
  const redeemed = lines.filter(({ kind }) => kind === 'ADDITIONAL')
  // One product may stand in several lines, at different prices. Gifts are left out: they come with the goods that earn
  // them.
  const wanted = new Map<Product, number>()
  for (const line of lines.filter(({ kind }) => kind !== 'ADDITIONAL' && kind !== 'APPOINT_PRESENT'))
    wanted.set(goodsOf(line), (wanted.get(goodsOf(line)) ?? 0) + line.quantity)

  const refusals = [...wanted].flatMap(([product, quantity]) => {
    try {
      addGoods(basket, [{ product, quantity, lot: noLot }])
      return []
    }
    catch (refusal) {
      if (refusal instanceof Refusal) return { product, refusal }
      throw refusal
    }
  })
  if (wanted.size && refusals.length === wanted.size) throw refusals[0]!.refusal
  return {
    // Most reasons begin with the name themselves.
    refusedList: [...refusals, ...redeemed.map(line => ({ product: goodsOf(line), refusal: againInCart }))]
      .map(({ product: { drugNm, spec }, refusal }) =>
        ({ drugNm, spec, reason: refusal.message.replace(drugNm, '').replace(/^[：的]/, '') })),
  }
}
