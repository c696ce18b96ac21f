/*
 * Lists goods, opens one with its batches, checks whether it may be sold to the customer and
 * registers a wish for goods out of stock. A `productId` from the list leads to the other goods
 * calls. The listing fills gaps in its query from `allGoods`; the other calls send what they are
 * given.
 */
import type { BatchInfo, ProductVo } from '@/records/goods'
import type { ProductCheckInfo, ProductDetail } from '@/records/goods-detail'
import type { DosageGroup, KeywordSuggestions } from '@/records/goods-search'
import type { PageQuery, PageResult } from '@/records/page'
import { $_api, servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

const path = (operation: string) => servicePath(`lht/product/${operation}`)

/**
 * Shared by each listing, so it must not be changed in place. The merge is shallow: `{ pageNum: 2
 * }` keeps size 10 and this condition, but a query with its own `condition` loses the fields it
 * does not repeat.
 */
const allGoods: PageQuery = {
  pageNum: 1,
  pageSize: 10,
  condition: { searchFiled: '', orderFiled: '', categoryId: '', categoryCode: '', orgId: '', otcType: '', isOnSale: '' },
}

/** A condition replaces the usual one whole. */
export const pageIndexProduct = (query: Partial<PageQuery> = {}) =>
  $_http.post<PageResult<ProductVo>>(path('pageIndexProduct'), { ...allGoods, ...query })

/**
 * `batch` may be left out to ask for the goods as such.
 */
export const getProductDetail = (goods: { productId: string, batch?: string }) =>
  $_http.Api<ProductDetail>(path('getProductDetail'), goods, 'GET')

export const pageBatchInfo = (query: PageQuery<{ productId: string, productCode: string }>) =>
  $_http.post<PageResult<BatchInfo>>(path('pageBatchInfo'), query)

/** Whether the served customer may buy the goods. */
export const queryControlledSales = (goods: { productId: string }) =>
  $_http.get<ProductCheckInfo>(path('queryControlledSales'), goods)

export const getKeyWordList = (search: { keyword: string }) =>
  $_http.get<KeywordSuggestions>($_api.KeyWordList, search)

export const getDosageFromInfo = () =>
  $_http.get<DosageGroup[]>(servicePath('dictData/getDosageFromInfo'))

export interface OutStockRegistration {
  buyersId: string
  buyersName: string
  buyersCode: string
  buyersPhone: string
  userId: string
  /**
   * May be text as well as a number, so convert it before calculating; the same holds for `stock`.
   */
  enquiryNumber: number | string
  productGeneralName: string
  productId: string
  productName: string
  productCode: string
  spec: string
  unit: string
  stock: number | string
}

/** Notes what a customer wanted to buy while it was out of stock. */
export const saveOutStockRegistration = (registration: OutStockRegistration) =>
  $_http.Api(servicePath('lht/productSearchRegistration/saveOutStockRegistration'), registration, 'POST')
