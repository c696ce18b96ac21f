import type { OutStockRegistration } from '@/records/goods/goods-detail'
import type { FollowCondition, OutStockRegistrationVo, SearchRegistration, SupplierProduct } from '@/records/goods/missing-goods'
import type { PageQuery, PageResult } from '@/records/app/page'
import { ask, change } from '@/core/client'

export const saveOutStockRegistration = (registration: OutStockRegistration) =>
  change.post('lht/productSearchRegistration/saveOutStockRegistration', registration)

export const pageOutStockRegistration = (query: PageQuery<object>) =>
  ask.post<PageResult<OutStockRegistrationVo>>('lht/productSearchRegistration/pageOutStockRegistration', query)

export const findRegistration = (query: PageQuery<{ isAll: 'Y' }>) =>
  ask.post<PageResult<SearchRegistration>>('lht/productSearchRegistration/findRegistration', query)

export const getRegistrationDetails = (registration: { registrationId?: string }) =>
  ask.get<SearchRegistration>('lht/productSearchRegistration/getRegistrationDetails', registration)

export const handleRegistration = (feedback: { registrationId: string, processingResultRemarks: string }) =>
  change.post('lht/productSearchRegistration/handleRegistration', feedback)

/** Which goods the salesman wants to hear of when they are restocked: one more, one less, all or none. */
export type FollowChange = { saveProduct: string } | { delProduct: string } | { isAll: 'Y' } | { isDelAll: 'Y' }

export const saveProductSetting = (changed: FollowChange) =>
  change.post('lht/websiteMsg/saveProductSetting', changed)

export const pageSupplierProduct = (query: PageQuery<FollowCondition>) =>
  ask.post<PageResult<SupplierProduct>>('lht/websiteMsg/lhtPageSupplierProduct', query)

/** How many goods the salesman follows. */
export const countFollowed = () =>
  ask.get<number>('salesmanSupplierRel/lhtPageSupplierProductTotalNum', undefined, { isCount: true })
