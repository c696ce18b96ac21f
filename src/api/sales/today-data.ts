/*
 * Reads the orders, products and customers of today page by page, and the numbers of orders by
 * state. The lists are made by `listOf` and differ only in path and record type.
 */
import type { PageQuery, PageResult } from '@/records/app/page'
import type {
  TodayCondition,
  TodayCustomerDetail,
  TodayOrderDetail,
  TodayOrderStateNumber,
  TodayProductDetail,
} from '@/records/sales/today-data'
import { ask } from '@/core/client'

/**
 * `Record` cannot be inferred from the path, so it has to be named at each use.
 */
const listOf = <Record>(path: string) => (query: PageQuery<TodayCondition>) =>
  ask.post<PageResult<Record>>(path, query)

export const todayOrderDetails = listOf<TodayOrderDetail>('lht/app/workBench/todayOrderDetails')
export const todayProductDetails = listOf<TodayProductDetail>('lht/app/workBench/todayProductDetails')
export const todayCustomerDetails = listOf<TodayCustomerDetail>('lht/app/workBench/todayCustomerDetails')

export const todayOrderDetailsStateNumber = (condition: TodayCondition) =>
  ask.post<TodayOrderStateNumber>('lht/app/workBench/todayOrderDetailsStateNumber', condition)
