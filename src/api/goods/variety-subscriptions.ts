import type { PageQuery, PageResult } from '@/records/app/page'
import type { SalesmanInterestProduct, SubscriptionChange } from '@/records/goods/variety-subscription'
import { ask, change } from '@/core/client'

export const pageInterestProduct = (query: PageQuery<{ productKeyword: string }>) =>
  ask.post<PageResult<SalesmanInterestProduct>>('salesmanInterestProduct/pageInterestProduct', query)

/** The code of the refusal when there is no such subscription any more; the page tells of it by itself. */
export const subscriptionGone = '3'

export const interestProductDetails = (salesmanInterestProductId = '') =>
  ask.get<SalesmanInterestProduct>('salesmanInterestProduct/interestProductDetails', { salesmanInterestProductId }, {
    toldByPage: subscriptionGone,
  })

export const saveInterestProduct = (changed: SubscriptionChange) =>
  change.post('salesmanInterestProduct/saveInterestProduct', changed)
