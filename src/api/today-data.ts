/*
 * Reads today's orders, products and customers by page, and the numbers of orders by state, under
 * one `TodayCondition`. The state numbers take the condition bare, while the lists take it within
 * a `PageQuery`.
 */
import type { PageQuery, PageResult } from '@/records/page'
import type { TodayCondition, TodayCustomerDetail, TodayOrderDetail, TodayOrderStateNumber, TodayProductDetail } from '@/records/today-data'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

const path = (operation: string) => servicePath(`lht/app/workBench/${operation}`)

/**
 * Returns the request function itself; nothing is sent until that is called with a query.
 */
const listOf = <Record>(operation: string) => (query: PageQuery<TodayCondition>) =>
  $_http.post<PageResult<Record>>(path(operation), query)

export const todayOrderDetails = listOf<TodayOrderDetail>('todayOrderDetails')
export const todayProductDetails = listOf<TodayProductDetail>('todayProductDetails')
export const todayCustomerDetails = listOf<TodayCustomerDetail>('todayCustomerDetails')

export const todayOrderDetailsStateNumber = (condition: TodayCondition) =>
  $_http.post<TodayOrderStateNumber>(path('todayOrderDetailsStateNumber'), condition)
