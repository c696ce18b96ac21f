/*
 * Requests two paged lists of sales: the products sold under a condition, and the buyers of one of
 * them, for which `productId` joins the same condition.
 */
import type { PageQuery, PageResult } from '@/records/app/page'
import type { ProductBuyer, SoldCondition, SoldProduct } from '@/records/sales/sales-statistics'
import { ask } from '@/core/client'

export const salesProductPage = (query: PageQuery<SoldCondition>) =>
  ask.post<PageResult<SoldProduct>>('lht/product/salesProductPage', query)

export const salesBuyersProductPage = (query: PageQuery<SoldCondition & { productId: string }>) =>
  ask.post<PageResult<ProductBuyer>>('lht/product/salesBuyersProductPage', query)
