/*
 * Fetches goods and their sales figures for a comparison and keeps the history of compared goods.
 * Candidates come from a paged search, details are read per `productId`, and one `PkQuestion`
 * serves the three statistics calls, so their answers can be set side by side. The history has its
 * own address prefix and is kept by separate calls; reading details does not write to it here.
 */
import type { PkCandidate, PkCandidateCondition, PkChannelSeries, PkGoods, PkHistoryEntry, PkQuestion, PkSalesSummary, PkTimeSeries } from '@/records/goods-comparison'
import type { PageQuery, PageResult } from '@/records/page'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

const path = (operation: string) => servicePath(`lht/product/${operation}`)
const historyPath = (operation: string) => servicePath(`productPkHistory/${operation}`)

export const getProductPkDetail = (goods: { productId: string }) =>
  $_http.get<PkGoods>(path('getProductPkDetail'), goods)

/**
 * Send the same question to this and the two calls below, or the summary and the series describe
 * different things.
 */
export const productDetailStatisticsAll = (question: PkQuestion) =>
  $_http.post<PkSalesSummary[]>(path('productDetailStatisticsAll'), question)

export const productDetailStatisticsByTime = (question: PkQuestion) =>
  $_http.post<PkTimeSeries[]>(path('productDetailStatisticsByTime'), question)

export const productDetailStatisticsBySalesFormat = (question: PkQuestion) =>
  $_http.post<PkChannelSeries[]>(path('productDetailStatisticsBySalesFormat'), question)

export const appProductPkPageIndex = (query: PageQuery<PkCandidateCondition>) =>
  $_http.post<PageResult<PkCandidate>>(path('appProductPkPageIndex'), query)

export const saveProductPkHistory = (goods: { productId: string }) =>
  $_http.post(historyPath('saveProductPkHistory'), goods)

export const pageProductPkHistory = (query: PageQuery) =>
  $_http.post<PageResult<PkHistoryEntry>>(historyPath('pageProductPkHistory'), query)

/**
 * Needs the id of the history entry, not the `productId` that saved it.
 */
export const deleteProductPkHistory = (entry: Pick<PkHistoryEntry, 'productPkHistoryId'>) =>
  $_http.get(historyPath('deleteProductPkHistory'), entry)

export const deleteProductPkHistoryAll = () =>
  $_http.get(historyPath('deleteProductPkHistoryAll'))
