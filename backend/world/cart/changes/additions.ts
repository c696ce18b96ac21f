import type { Product } from '../../goods/goods.ts'
import type { World } from '../../world.ts'
import type { Basket } from '../carts.ts'
import type { GoodsLine, Lot } from '../lines.ts'
import { refuse } from '../../../answer.ts'
import { newKey } from '../carts.ts'
import { change } from './changes.ts'
import { assertMayBuy } from './gate.ts'
import { isSame } from '../lines.ts'

export const goodsOfSku = (world: World, skuId?: string): Product =>
  [...world.goods.values()].find(product => product.skuId === skuId) ?? refuse('1', '商品不存在')

export interface Addition {
  product: Product
  quantity: number
  lot: Lot
  agreed?: GoodsLine['agreed']
  /** The quantity replaces that of the line which holds the goods. */
  covers?: boolean
}

/** Puts goods into the cart and gives the keys of their lines. */
export function addGoods(basket: Basket, additions: Addition[]): string[] {
  if (!additions.length) refuse('1', '请选择商品')
  const keys: string[] = []
  change(basket, (lines) => {
    // Nobody can empty this cart, so what was left in it must not be ordered with the next group buy.
    if (basket.cart.kind === 'GROUP_ACTIVITY_CART') lines.length = 0
    return additions.map(({ product, quantity, lot, agreed, covers }) => {
      assertMayBuy(basket.customer, product)
      const held = lines.find((line): line is GoodsLine => isSame(line, { productId: product.productId, lot, agreed }))
      if (held) {
        held.quantity = covers ? quantity : held.quantity + quantity
        held.selected = true
        keys.push(held.itemKey)
        return held
      }
      const line: GoodsLine = {
        type: 'GOODS',
        itemKey: newKey(basket),
        productId: product.productId,
        quantity,
        selected: true,
        lot,
        agreed,
        gifts: [],
      }
      lines.push(line)
      keys.push(line.itemKey)
      return line
    })
  })
  return keys
}
