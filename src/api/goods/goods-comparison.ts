import type {
  PkCandidate,
  PkCandidateCondition,
  PkChannelSeries,
  PkGoods,
  PkHistoryEntry,
  PkQuestion,
  PkSalesSummary,
  PkTimeSeries,
} from '@/records/goods/goods-comparison'
import type { PageQuery, PageResult } from '@/records/app/page'
import { $_http } from '@/core/client'

export const getProductPkDetail = (product: { productId: string }) =>
  $_http.get<PkGoods>('lht/product/getProductPkDetail', product, { keepsNull: true })

export const productDetailStatisticsAll = (question: PkQuestion) =>
  $_http.post<PkSalesSummary[]>('lht/product/productDetailStatisticsAll', question, { keepsNull: true })

export const productDetailStatisticsByTime = (question: PkQuestion) =>
  $_http.post<PkTimeSeries[]>('lht/product/productDetailStatisticsByTime', question, { keepsNull: true })

export const productDetailStatisticsBySalesFormat = (question: PkQuestion) =>
  $_http.post<PkChannelSeries[]>('lht/product/productDetailStatisticsBySalesFormat', question, { keepsNull: true })

export const appProductPkPageIndex = (query: PageQuery<PkCandidateCondition>) =>
  $_http.post<PageResult<PkCandidate>>('lht/product/appProductPkPageIndex', query)

export const saveProductPkHistory = (product: { productId: string }) =>
  $_http.post('productPkHistory/saveProductPkHistory', product)

export const pageProductPkHistory = (query: PageQuery) =>
  $_http.post<PageResult<PkHistoryEntry>>('productPkHistory/pageProductPkHistory', query)

export const deleteProductPkHistory = (entry: Pick<PkHistoryEntry, 'productPkHistoryId'>) =>
  $_http.get('productPkHistory/deleteProductPkHistory', entry)

export const deleteProductPkHistoryAll = () =>
  $_http.get('productPkHistory/deleteProductPkHistoryAll')
