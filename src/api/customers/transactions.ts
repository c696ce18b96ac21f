import type { PageQuery, PageResult } from '@/records/app/page'
import type { PurchaseRecord, RecentProcurementCondition, RecentProcurementVo } from '@/records/goods/recent-purchase'
import type {
  ConsumptionCondition,
  ConsumptionDetail,
  ConsumptionMonthVo,
  ConsumptionSum,
  PaymentWay,
} from '@/records/customers/transaction'
import { ask } from '@/core/client'

/** What a customer paid and got back, by month, the newest first. */
export const pageTransactions = (query: PageQuery<ConsumptionCondition>) =>
  ask.post<PageResult<ConsumptionMonthVo>>('lht/paymentClearingDocument/consumptionDetailsPageAppLht', query)

/** All of the served customer's this year together. */
export const sumTransactions = () =>
  ask.get<ConsumptionSum>('lht/paymentClearingDocument/consumptionSumAmountAppLht')

export const getTransaction = (transaction: { consumptionId: string }) =>
  ask.get<ConsumptionDetail>('lht/paymentClearingDocument/consumptionDetailsByIdLht', transaction)

export const listTransactionWays = () =>
  ask.get<PaymentWay[]>('lht/paymentClearingDocument/findByOnlineAndOrgId')

/** The goods that a customer bought lately. */
export const pageRecentPurchases = (query: PageQuery<RecentProcurementCondition>) =>
  ask.post<PageResult<RecentProcurementVo>>('lht/order/findRecentProcurement', query)

/** When and at which price he bought one of them. */
export const listGoodsPurchases = (query: { productId: string, buyersId: string }) =>
  ask.get<PurchaseRecord[]>('lht/order/findRecentProcurementLists', query)
