import type { GiftCandidate, LotFields, PriceAddItem } from '@/records/cart/add-to-cart'
import type { ShoppingCartItem } from '@/records/cart/cart'
import type { YesNo } from '@/records/app/page'
import { $parseFloat } from '@/core/util/amount'
import { withCode } from '@/core/util/text'

/** Goods that are given along with a line of the cart: a candidate, or a gift that the line has already. */
export type Gift = LotFields
  & Pick<GiftCandidate, 'productId' | 'skuId' | 'productCode' | 'drugNm' | 'spec' | 'unit' | 'manufacturer'>
  & Partial<Pick<GiftCandidate, 'minBuyMultiple' | 'stockQuantity' | 'quantity' | 'maxPrice' | 'maxBuyNum'>>
  & { itemKey?: string, isActivityBatch?: YesNo }

export interface GiftTerms {
  price: number
  /** The quantity to begin with, its steps and the most. */
  quantity: number
  multiple: number
  max: number
  /** What the salesman is told as the most. */
  remaining?: number
}

export function termsOf(gift: Gift, isHeld: boolean): GiftTerms {
  const { quantity = 0, maxBuyNum, stockQuantity = 0 } = gift
  const multiple = gift.minBuyMultiple || 1
  const price = $parseFloat(gift.maxPrice) || 0.01
  return isHeld
    ? { price, multiple, quantity: quantity || multiple, max: stockQuantity, remaining: stockQuantity }
    : { price, multiple, quantity: multiple, max: typeof maxBuyNum === 'number' ? quantity + maxBuyNum : Infinity, remaining: maxBuyNum }
}

/** Gifts of the same product, price and lot would be one line. */
export const isHeldAlready = (gift: Gift, { batch, batchNumber }: LotFields, price: number, others: ShoppingCartItem[] = []) =>
  others.some(other => other.productCode === gift.productCode
    && $parseFloat(other.originalUnitPrice) === price
    && (other.batch || '') === (batch || '')
    && (other.batchNumber || '') === (batchNumber || ''))

/** The gift as it goes to the cart. */
export const giftLine = (
  { skuId, itemKey }: Gift,
  parentItemKey: string,
  lot: LotFields,
  quantity: number,
  customPrice: number,
): PriceAddItem => ({
  skuId,
  quantity,
  priceType: 'PRESENT_PRICE',
  customPrice,
  parentItemKey,
  batch: lot.batch || null,
  batchNumber: lot.batchNumber || null,
  batchId: lot.batchId || null,
  itemKey,
  coverQuantity: true,
})

export const titleOf = ({ productCode, drugNm }: Pick<Gift, 'productCode' | 'drugNm'>) => withCode(drugNm, productCode)
