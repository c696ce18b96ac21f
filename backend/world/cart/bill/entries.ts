import type { ShoppingCartItemType } from '../../../../src/records/cart/cart.ts'
import type { Deal } from '../../promotions/deals.ts'
import type { Product } from '../../goods/goods.ts'
import type { Fen } from '../../money.ts'
import type { Promotion } from '../../promotions/promotions.ts'
import type { Basket } from '../carts.ts'
import type { CartLine, Lot } from '../lines.ts'
import type { Price } from './prices.ts'
import { sum } from '../../money.ts'
import { goodsEntries } from './goods-entries.ts'
import { redemptionEntries } from './redemptions.ts'
import { setMealEntry } from './set-meals.ts'

/** Pieces of one product that are bought with a line. */
export interface Part {
  /** Its name within the line. */
  key: string
  type: ShoppingCartItemType
  product: Product
  lot: Lot
  pieces: number
  /** What a piece costs without any promotion. */
  ordinary: Fen
  price: Price
}

/** A line as it stands today. */
export interface Entry {
  line: CartLine
  /** The product itself and its gifts, or the goods of a set meal or a redemption. */
  parts: Part[]
  /** What the line takes part in. */
  promotion?: Promotion
  /** The activity's price that it gets or, as long as it gets none, might have had with more pieces or sooner. */
  deal?: Deal
  selected: boolean
  /** What counts of the line's quantity. */
  quantity: number
  /** The most that promotions allow; nothing: no limit. */
  most?: number
  /** Why it cannot be bought. */
  reason?: string
}

export const totalOf = ({ parts }: Entry): Fen => sum(parts, part => part.price.total)

/** Every line of the cart, in its order. */
export function entriesOf(basket: Basket): Entry[] {
  const { lines } = basket.cart
  const plain = goodsEntries(basket, lines.filter(line => line.type === 'GOODS'))
  const entries = new Map<CartLine, Entry>(plain.map(entry => [entry.line, entry]))
  for (const line of lines)
    if (line.type === 'FIX_DISCOUNT_PACKAGE' || line.type === 'COLLOCATE_DISCOUNT_PACKAGE') entries.set(line, setMealEntry(basket, line))
  for (const entry of redemptionEntries(basket, lines.filter(line => line.type === 'ADDITIONAL'), plain)) entries.set(entry.line, entry)
  return lines.map(line => entries.get(line)!)
}
