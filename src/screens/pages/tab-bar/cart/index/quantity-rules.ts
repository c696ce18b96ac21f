import type { ShoppingCartItem } from '@/records/cart/cart'
import type { QuantityTerms } from '@/components/cart/quantity-terms'

type Line = Partial<ShoppingCartItem>

/** Of a product: its own multiples, from the activity's least quantity on the activity's, up to the stock. */
export function lineTerms(
  { productMinBuyMultiple, minBuyMultiple, minOrderQuantity, stockQuantity, isZeroStock }: Line,
  sellsBeyondStock: boolean,
): QuantityTerms {
  const own = productMinBuyMultiple || minBuyMultiple || 1
  return {
    grid: { own, from: minOrderQuantity ?? undefined, step: minBuyMultiple || 1 },
    min: own,
    max: sellsBeyondStock || isZeroStock === 'Y' ? Infinity : stockQuantity ?? Infinity,
  }
}

/** Of a set meal: whole sets, up to its limit or the stock. */
export const mealTerms = (
  { minBuyMultiple, minOrderQuantity, limitQuantity, stockQuantity, isZeroStock }: Line,
  sellsBeyondStock: boolean,
): QuantityTerms => ({
  grid: { own: minBuyMultiple || 1 },
  min: minOrderQuantity || 1,
  max: sellsBeyondStock || isZeroStock === 'Y' ? Infinity : Math.min(limitQuantity || Infinity, stockQuantity ?? Infinity),
})

/** Of a redemption: whole sets. */
export const redemptionTerms = ({ maxRedemptionNum }: Line): QuantityTerms =>
  ({ grid: { own: 1 }, min: 1, max: maxRedemptionNum ?? Infinity })
