import type { DayPrice, DayPriceInfo, PastPromotion, PricePoint, PriceRange } from '@/records/goods-prices'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

const path = (operation: string) => servicePath(`lht/product/${operation}`)

export const getProductPriceRange = (goods: { productId: string }) =>
  $_http.get<PriceRange>(path('getProductPriceRange'), goods)

/** An empty `buyersId` stands for all customers. The stamp lets a month and its neighbours be asked for side by side. */
export const getProductMonthPrice = (query: { productId: string, buyersId: string, month: string }) =>
  $_http.get<DayPrice[]>(`${path('getProductMonthPrice')}?timestr=${Date.now() + Number(query.month.slice(-2))}`, query)

export const findProductPriceHistoryInfo = (query: { productId: string, buyersId: string, date: string }) =>
  $_http.get<DayPriceInfo>(path('findProductPriceHistoryInfo'), query)

export const getProductActivity180HisRecord = (goods: { productId: string }) =>
  $_http.get<PastPromotion[]>(path('getProductActivity180HisRecord'), goods)

/** The lowest price by date, over all time or the last days. */
export const getProductMinPriceLine = (query: { productId: string, type: string }) =>
  $_http.get<PricePoint[]>(path('getProductMinPriceLine'), query)

/** Notes whether the salesman finds the price history right. */
export const productPriceCheckCount = (opinion: { productId: string, isTrue: boolean }) =>
  $_http.get(path('productPriceCheckCount'), opinion)

/** The dates on which the external price changed. */
export const productOnlinePricing = (query: { productId: string, type: string }) =>
  $_http.get<PricePoint[]>(servicePath('lht/external/purchase/productOnlinePricing'), query)
