import type { OutStockRegistration } from '@/records/goods/goods-detail'
import type { FollowCondition, OutStockRegistrationVo, SearchRegistration, SupplierProduct } from '@/records/goods/missing-goods'
import type { PageQuery, PageResult } from '@/records/app/page'
import { $_http } from '@/core/client'

export const saveOutStockRegistration = (registration: OutStockRegistration) =>
  $_http.post('lht/productSearchRegistration/saveOutStockRegistration', registration)

export const pageOutStockRegistration = (query: PageQuery<object>) =>
  $_http.post<PageResult<OutStockRegistrationVo>>('lht/productSearchRegistration/pageOutStockRegistration', query)

export const findRegistration = (query: PageQuery<{ isAll: 'Y' }>) =>
  $_http.post<PageResult<SearchRegistration>>('lht/productSearchRegistration/findRegistration', query)

export const getRegistrationDetails = (registration: { registrationId?: string }) =>
  $_http.get<SearchRegistration>('lht/productSearchRegistration/getRegistrationDetails', registration)

export const handleRegistration = (feedback: { registrationId: string, processingResultRemarks: string }) =>
  $_http.post('lht/productSearchRegistration/handleRegistration', feedback)

/** Which goods the salesman wants to hear of when they are restocked: one more, one less, all or none. */
export type FollowChange = { saveProduct: string } | { delProduct: string } | { isAll: 'Y' } | { isDelAll: 'Y' }

export const saveProductSetting = (change: FollowChange) =>
  $_http.post('lht/websiteMsg/saveProductSetting', change)

export const pageSupplierProduct = (query: PageQuery<FollowCondition>) =>
  $_http.post<PageResult<SupplierProduct>>('lht/websiteMsg/lhtPageSupplierProduct', query)

/** How many goods the salesman follows. */
export const countFollowed = () => $_http.get<number>('salesmanSupplierRel/lhtPageSupplierProductTotalNum')
