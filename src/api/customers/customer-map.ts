import type { BuyersCard, DistanceBuyer, DistanceCondition } from '@/records/customers/customer-map'
import type { PageQuery, PageResult } from '@/records/app/page'
import type { Place } from '@/platform/phone/coordinates'
import { ask } from '@/core/client'

/** The salesman's customers, the nearest to a point first. */
export const pageDistanceBuyersIndex = (query: PageQuery<DistanceCondition>) =>
  ask.post<PageResult<DistanceBuyer>>('lht/customer/pageDistanceBuyersIndex', query)

/** The place is the salesman's. */
export const getCardByBuyersId = (query: Place & { buyersId: string }) =>
  ask.get<BuyersCard | null>('lht/customer/getCardByBuyersId', query)
