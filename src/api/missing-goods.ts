import type { OutStockRegistration } from '@/records/goods-detail'
import { $_http } from '@/core/request/client'

export const saveOutStockRegistration = (registration: OutStockRegistration) =>
  $_http.post('lht/productSearchRegistration/saveOutStockRegistration', registration)

/** Which goods the salesman wants to hear of when they are restocked: one more, one less, all or none. */
export type FollowChange = { saveProduct: string } | { delProduct: string } | { isAll: 'Y' } | { isDelAll: 'Y' }

export const saveProductSetting = (change: FollowChange) =>
  $_http.post('lht/websiteMsg/saveProductSetting', change)
