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
import { ask, change } from '@/core/client'

export const getProductPkDetail = (product: { productId: string }) =>
  ask.get<PkGoods>('lht/product/getProductPkDetail', product, { keepsNull: true })

export const productDetailStatisticsAll = (question: PkQuestion) =>
  ask.post<PkSalesSummary[]>('lht/product/productDetailStatisticsAll', question, { keepsNull: true })

export const productDetailStatisticsByTime = (question: PkQuestion) =>
  ask.post<PkTimeSeries[]>('lht/product/productDetailStatisticsByTime', question, { keepsNull: true })

export const productDetailStatisticsBySalesFormat = (question: PkQuestion) =>
  ask.post<PkChannelSeries[]>('lht/product/productDetailStatisticsBySalesFormat', question, { keepsNull: true })

export const appProductPkPageIndex = (query: PageQuery<PkCandidateCondition>) =>
  ask.post<PageResult<PkCandidate>>('lht/product/appProductPkPageIndex', query)

export const saveProductPkHistory = (product: { productId: string }) =>
  change.post('productPkHistory/saveProductPkHistory', product)

export const pageProductPkHistory = (query: PageQuery) =>
  ask.post<PageResult<PkHistoryEntry>>('productPkHistory/pageProductPkHistory', query)

export const deleteProductPkHistory = (entry: Pick<PkHistoryEntry, 'productPkHistoryId'>) =>
  change.get('productPkHistory/deleteProductPkHistory', entry)

export const deleteProductPkHistoryAll = () =>
  change.get('productPkHistory/deleteProductPkHistoryAll')
