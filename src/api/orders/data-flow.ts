import type { DataFlowBasicInfo, FlowCondition, PurchaseDataFlowVo, SalesDataFlowVo, StockDataFlowVo } from '@/records/orders/data-flow'
import type { PageQuery, PageResult } from '@/records/app/page'
import { ask } from '@/core/client'

export const pageSalesDataFlow = (query: PageQuery<FlowCondition>) =>
  ask.post<PageResult<SalesDataFlowVo>>('dataFlow/pageSalesDataFlow', query)

export const pagePurchaseDataFlow = (query: PageQuery<FlowCondition>) =>
  ask.post<PageResult<PurchaseDataFlowVo>>('dataFlow/pagePurchaseDataFlow', query)

export const pageStockDataFlow = (query: PageQuery<FlowCondition>) =>
  ask.post<PageResult<StockDataFlowVo>>('dataFlow/pageStockDataFlow', query)

/** Suppliers, goods or customers whose name or code holds a text. */
export const getDataFlowBasicInfo = <Type extends keyof DataFlowBasicInfo>(search: { type: Type, condition: string }) =>
  ask.get<DataFlowBasicInfo[Type][]>('dataFlow/getDataFlowBasicInfo', search)
