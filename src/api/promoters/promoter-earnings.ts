import type { OrderQueryCondition } from '@/records/orders/order-list'
import type { PageQuery } from '@/records/app/page'
import type {
  NaturalPersonInfo,
  PromoterOrderNumberVo,
  SettlementDetailCondition,
  SettlementDetails,
} from '@/records/promoters/promoter-earnings'
import { $_http } from '@/core/client'

/** What this month's orders promise. */
export const monthSalesmanPerformance = () =>
  $_http.get<{ estimateServiceAmount: string } | null>('app/productPopularize/monthSalesmanPerformance')

export const getNaturalPersonInfo = () =>
  $_http.get<NaturalPersonInfo>('popularize/naturalSalesman/getNaturalPersonInfo')

export const myPopPageOrderNumber = (condition: OrderQueryCondition = {}) =>
  $_http.post<PromoterOrderNumberVo>('lht/order/myPopPageOrderNumber', condition)

export const pageSettlementDetail = (query: PageQuery<SettlementDetailCondition>) =>
  $_http.post<SettlementDetails>('productPopularizeSettlement/pageSettlementDetail', query, { needsData: true })
