import type { QuantityTerms } from '@/components/cart/quantity-terms'
import type { PromoterCartItem } from '@/records/promoters/promoter-cart'
import { cutToGrid } from '@/core/util/quantity-grid'

/** Whole multiples, up to what may still be bought. */
export function termsOf({ minBuyMultiple, residueQuantity, minOrderQuantity }: Partial<PromoterCartItem>): QuantityTerms {
  const own = minBuyMultiple || 1
  return {
    // The activity begins at the first multiple that reaches its least quantity.
    grid: { own, from: minOrderQuantity ? Math.ceil(minOrderQuantity / own) * own : undefined },
    min: own,
    max: residueQuantity ? cutToGrid(residueQuantity, { own }) : Infinity,
  }
}
