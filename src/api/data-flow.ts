/*
 * Pages through sales, purchase and stock flows, each with a condition type of its own, and looks
 * up the names to filter them by. The addresses go to the client as written, without
 * `servicePath`.
 */
import type { DataFlowBasicInfo, PurchaseDataFlowVo, PurchaseFlowCondition, SalesDataFlowVo, SalesFlowCondition, StockDataFlowVo, StockFlowCondition } from '@/records/data-flow'
import type { PageQuery, PageResult } from '@/records/page'
import { $_http } from '@/core/request/client'

/**
 * The condition types differ between the three flows, so a filter built for one does not carry
 * over.
 */
export const pageSalesDataFlow = (query: PageQuery<SalesFlowCondition>) =>
  $_http.post<PageResult<SalesDataFlowVo>>('dataFlow/pageSalesDataFlow', query)

export const pagePurchaseDataFlow = (query: PageQuery<PurchaseFlowCondition>) =>
  $_http.post<PageResult<PurchaseDataFlowVo>>('dataFlow/pagePurchaseDataFlow', query)

export const pageStockDataFlow = (query: PageQuery<StockFlowCondition>) =>
  $_http.post<PageResult<StockDataFlowVo>>('dataFlow/pageStockDataFlow', query)

/** Suppliers, goods or customers whose name or code holds a text. */
export const getDataFlowBasicInfo = <Type extends keyof DataFlowBasicInfo>(search: { type: Type, condition: string }) =>
  $_http.get<DataFlowBasicInfo[Type][]>('dataFlow/getDataFlowBasicInfo', search)
