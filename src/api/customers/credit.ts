import type { BuyersCreditInfo, CreditAccountInfo } from '@/records/customers/credit'
import { $_http } from '@/core/client'

export const findByersCreditInfo = (customer: { buyersNo: string, orgId?: string }) =>
  $_http.get<BuyersCreditInfo>('credit/findByersCreditInfo', customer)

export const findByersCreditInfoList = (customer: { buyersNo: string }) =>
  $_http.get<BuyersCreditInfo>('credit/findByersCreditInfoList', customer)

/** A purchase order gets its credit checks, a customer without one the list of his accounts. */
export const findProductAndCreditInfoList = (query: { purchaseOrderId: string, buyersId?: string }) =>
  $_http.get<CreditAccountInfo[] | { creditCheckList: CreditAccountInfo[] }>('lht/purchase/findProductAndCreditInfoList', query, {
    needsData: true,
  })
