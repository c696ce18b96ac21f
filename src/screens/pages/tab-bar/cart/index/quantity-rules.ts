import type { ShoppingCartItem } from '@/records/cart'
import type { QuantityGrid } from '@/core/util/quantity-grid'
import { cutToGrid, nextOnGrid } from '@/core/util/quantity-grid'

/** How many of a line can be ordered. */
export interface QuantityTerms {
  grid: QuantityGrid
  min: number
  max: number
}

type Line = Partial<ShoppingCartItem>

/** Of a goods: its own multiples, from the activity's least quantity on the activity's, up to the stock. */
export function lineTerms({ productMinBuyMultiple, minBuyMultiple, minOrderQuantity, stockQuantity, isZeroStock }: Line, sellsBeyondStock: boolean): QuantityTerms {
  const own = productMinBuyMultiple || minBuyMultiple || 1
  return {
    grid: { own, from: minOrderQuantity ?? undefined, step: minBuyMultiple || 1 },
    min: own,
    max: sellsBeyondStock || isZeroStock === 'Y' ? Infinity : stockQuantity ?? Infinity,
  }
}

/** Of a set meal: whole sets, up to its limit or the stock. */
export const mealTerms = ({ minBuyMultiple, minOrderQuantity, limitQuantity, stockQuantity = Infinity, isZeroStock }: Line, sellsBeyondStock: boolean): QuantityTerms => ({
  grid: { own: minBuyMultiple || 1 },
  min: minOrderQuantity || 1,
  max: sellsBeyondStock || isZeroStock === 'Y' ? Infinity : Math.min(limitQuantity || Infinity, stockQuantity),
})

/** Of a redemption: whole sets. */
export const redemptionTerms = ({ maxRedemptionNum = Infinity }: Line): QuantityTerms =>
  ({ grid: { own: 1 }, min: 1, max: maxRedemptionNum })

const isBelowActivity = (quantity: number, { grid }: QuantityTerms) => quantity < (grid.from ?? 0)

export const ordinaryPriceNotice = (quantity: number, terms: QuantityTerms) =>
  isBelowActivity(quantity, terms) ? '数量低于活动起购量将以原价购买，请在购物车中确认' : ''

/** One tap on plus or minus, and what there is to say about it. */
export function move(quantity: number, direction: 'up' | 'down', terms: QuantityTerms): { quantity: number, notice: string } {
  if (direction === 'up')
    return quantity >= terms.max ? { quantity, notice: '该商品不能增加了' } : { quantity: nextOnGrid(quantity, 'up', terms.grid), notice: '' }
  const next = nextOnGrid(quantity, 'down', terms.grid)
  if (next < terms.min)
    return { quantity, notice: '该商品不能减少了' }
  return { quantity: next, notice: isBelowActivity(next, terms) ? '购买数量低于活动起购量，将以原价购买，请在购物车中确认' : '' }
}

/** The quantity that can be ordered in place of this one; the least for none. Where nothing can be had it stays. */
export function corrected(quantity: number, terms: QuantityTerms): number {
  if (terms.max < terms.min)
    return quantity
  return Math.max(terms.min, cutToGrid(Math.min(quantity, terms.max), terms.grid))
}
