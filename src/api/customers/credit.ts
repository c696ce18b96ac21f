import type { BuyersCreditInfo, CreditAccountInfo } from '@/records/customers/credit'
import { ask } from '@/core/client'

export const findByersCreditInfo = (customer: { buyersNo: string, orgId?: string }) =>
  ask.get<BuyersCreditInfo>('credit/findByersCreditInfo', customer)

export const findByersCreditInfoList = (customer: { buyersNo: string }) =>
  ask.get<BuyersCreditInfo>('credit/findByersCreditInfoList', customer)

/** A purchase order gets its credit checks, a customer without one the list of his accounts. */
export const findProductAndCreditInfoList = (query: { purchaseOrderId: string, buyersId?: string }) =>
  ask.get<CreditAccountInfo[] | { creditCheckList: CreditAccountInfo[] } | null>('lht/purchase/findProductAndCreditInfoList', query)
