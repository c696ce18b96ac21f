import type { DayPrice, DayPriceInfo, PastPromotion, PricePoint, PriceRange } from '@/records/goods/goods-prices'
import { ask, change } from '@/core/client'

export const getProductPriceRange = (product: { productId: string }) =>
  ask.get<PriceRange>('lht/product/getProductPriceRange', product)

/** An empty `buyersId` stands for all customers. The stamp lets a month and its neighbours be asked for side by side. */
export const getProductMonthPrice = (query: { productId: string, buyersId: string, month: string }) =>
  ask.get<DayPrice[]>(`lht/product/getProductMonthPrice?timestr=${Date.now()}${query.month.slice(-2)}`, query, { keepsNull: true })

export const findProductPriceHistoryInfo = (query: { productId: string, buyersId: string, date: string }) =>
  ask.get<DayPriceInfo>('lht/product/findProductPriceHistoryInfo', query)

export const getProductActivity180HisRecord = (product: { productId: string }) =>
  ask.get<PastPromotion[]>('lht/product/getProductActivity180HisRecord', product)

/** The lowest price by date, over all time or the last days. */
export const getProductMinPriceLine = (query: { productId: string, type: string }) =>
  ask.get<PricePoint[]>('lht/product/getProductMinPriceLine', query, { keepsNull: true })

/** Notes whether the salesman finds the price history right. */
export const productPriceCheckCount = (opinion: { productId: string, isTrue: boolean }) =>
  change.get('lht/product/productPriceCheckCount', opinion)

/** The dates on which the external price changed. */
export const productOnlinePricing = (query: { productId: string, type: string }) =>
  ask.get<PricePoint[]>('lht/external/purchase/productOnlinePricing', query, { keepsNull: true })
