import type { PageQuery, PageResult } from '@/records/app/page'
import type { ProductBuyer, SoldCondition, SoldProduct } from '@/records/sales/sales-statistics'
import { $_http } from '@/core/client'

export const salesProductPage = (query: PageQuery<SoldCondition>) =>
  $_http.post<PageResult<SoldProduct>>('lht/product/salesProductPage', query)

export const salesBuyersProductPage = (query: PageQuery<SoldCondition & { productId: string }>) =>
  $_http.post<PageResult<ProductBuyer>>('lht/product/salesBuyersProductPage', query)
