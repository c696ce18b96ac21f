/*
 * Fetches sales figures for a panel: order totals, counts of goods and of customers, and three
 * paged rankings. Totals and counts come in two sets, one for a time frame that the caller sends
 * and one for the month. Matching calls of both sets share their answer type, so a page can show
 * either with the same code.
 */
import type {
  BuyersRank,
  BuyersRankingQuestion,
  CountFigures,
  FrameQuestion,
  OrderTotals,
  ProductRank,
  RankingQuestion,
  SalesmanRank,
} from '@/records/sales/business-panel'
import type { PageQuery, PageResult } from '@/records/app/page'
import { ask } from '@/core/client'

/** What the whole organisation has sold. */

export const getOrderTotalInfo = (frame: FrameQuestion) =>
  ask.post<OrderTotals>('lht/app/workBench/getOrderTotalInfo', frame, { needsData: true })

/**
 * Has the same answer type as the customer count below, so the caller must remember which of the
 * two it asked for.
 */
export const salesProductApp = (frame: FrameQuestion) =>
  ask.post<CountFigures>('lht/app/workBench/salesProductApp', frame, { needsData: true })

export const salesBuyersNumberApp = (frame: FrameQuestion) =>
  ask.post<CountFigures>('lht/app/workBench/salesBuyersNumberApp', frame, { needsData: true })

/**
 * Like the two month calls after it, this sends an empty body: the period lies in the path and
 * cannot be chosen.
 */
export const getOrderMonthInfo = () =>
  ask.post<OrderTotals>('lht/app/workBench/getOrderMonthInfo', {}, { needsData: true })

export const salesMonthProductApp = () =>
  ask.post<CountFigures>('lht/app/workBench/salesMonthProductApp', {}, { needsData: true })

export const salesMonthBuyersNumberApp = () =>
  ask.post<CountFigures>('lht/app/workBench/salesMonthBuyersNumberApp', {}, { needsData: true })

/**
 * Salesmen and products are ranked by the same question type, so one set of filters serves both.
 */
export const salesmanOrderAmountPage = (query: PageQuery<RankingQuestion>) =>
  ask.post<PageResult<SalesmanRank>>('lht/app/workBench/salesmanOrderAmountPage', query)

export const productStatisticsNumPage = (query: PageQuery<RankingQuestion>) =>
  ask.post<PageResult<ProductRank>>('lht/app/workBench/productStatisticsNumPage', query)

/**
 * Has a question type of its own, so the filters of the other two rankings may not fit.
 */
export const pageBuyersRankingRecord = (query: PageQuery<BuyersRankingQuestion>) =>
  ask.post<PageResult<BuyersRank>>('lht/app/workBench/pageBuyersRankingRecord', query)
