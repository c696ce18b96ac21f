import { $_http } from '@/core/request/client'

/** Names to choose from when the way of goods is looked up; each kind fills its own fields. */
export interface FlowEntry {
  supplierName?: string
  goodsName?: string
  goodsId?: string
  [further: string]: unknown
}

export const getDataFlowBasicInfo = (search: { type: 'supplier' | 'product' | 'customer', condition: string }) =>
  $_http.get<FlowEntry[]>('dataFlow/getDataFlowBasicInfo', search)
