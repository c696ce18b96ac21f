/*
 * Fetches what a promoter has earned and may expect: this month's estimate, his personal record,
 * the numbers of his orders and the settlement details. These are independent reads, so they can
 * be asked in any order.
 */
import type { OrderQueryCondition } from '@/records/orders/order-list'
import type { PageQuery } from '@/records/app/page'
import type {
  NaturalPersonInfo,
  PromoterOrderNumberVo,
  SettlementDetailCondition,
  SettlementDetails,
} from '@/records/promoters/promoter-earnings'
import { ask } from '@/core/client'

/** What this month's orders promise. */
export const monthSalesmanPerformance = () =>
  ask.get<{ estimateServiceAmount: string } | null>('app/productPopularize/monthSalesmanPerformance')

/**
 * Takes no argument, so the request itself does not say whose record is meant.
 */
export const getNaturalPersonInfo = () =>
  ask.get<NaturalPersonInfo>('popularize/naturalSalesman/getNaturalPersonInfo')

/**
 * Called without an argument it sends `{}`, so no condition narrows the numbers.
 */
export const myPopPageOrderNumber = (condition: OrderQueryCondition = {}) =>
  ask.post<PromoterOrderNumberVo>('lht/order/myPopPageOrderNumber', condition)

/**
 * Takes a paged query, but answers with a record of its own type and not with a `PageResult`.
 */
export const pageSettlementDetail = (query: PageQuery<SettlementDetailCondition>) =>
  ask.post<SettlementDetails>('productPopularizeSettlement/pageSettlementDetail', query, { needsData: true })
