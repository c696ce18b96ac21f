import type { BuyersCreditInfo, CreditAccountInfo } from '@/records/credit'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

export const findByersCreditInfo = (customer: { buyersNo: string, orgId?: string }) =>
  $_http.get<BuyersCreditInfo>(servicePath('credit/findByersCreditInfo'), customer)

export const findByersCreditInfoList = (customer: { buyersNo: string }) =>
  $_http.get<BuyersCreditInfo>(servicePath('credit/findByersCreditInfoList'), customer)

/** A purchase order gets its credit checks, a customer without one the list of his accounts. */
export const findProductAndCreditInfoList = (query: { purchaseOrderId: string, buyersId?: string }) =>
  $_http.get<CreditAccountInfo[] | { creditCheckList: CreditAccountInfo[] }>(servicePath('lht/purchase/findProductAndCreditInfoList'), query)
