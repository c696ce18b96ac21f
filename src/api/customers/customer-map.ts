import type { BuyersCard, DistanceBuyer, DistanceCondition } from '@/records/customers/customer-map'
import type { PageQuery, PageResult } from '@/records/app/page'
import type { Place } from '@/platform/phone/coordinates'
import { $_http } from '@/core/client'

/** The salesman's customers, the nearest to a point first. */
export const pageDistanceBuyersIndex = (query: PageQuery<DistanceCondition>) =>
  $_http.post<PageResult<DistanceBuyer>>('lht/customer/pageDistanceBuyersIndex', query)

/** The place is the salesman's. */
export const getCardByBuyersId = (query: Place & { buyersId: string }) =>
  $_http.get<BuyersCard | null>('lht/customer/getCardByBuyersId', query)
