import type { YesNo } from '../app/page'
import type { PurchaseStatusCode } from './purchase-order'

/** Which orders a list asks for. An empty text restricts nothing. */
export interface PurchaseCondition {
  /** "yyyy-MM-dd HH:mm:ss" */
  startTime?: string
  endTime?: string
  /** Name or number. */
  buyersNm?: string
  /** A source's code. */
  externalSystemNo?: string
  purchaseOrderNum?: string
  appProductNm?: string
  salesmanName?: string
  manufacturer?: string
  orderStatus?: PurchaseStatusCode | 'EDITING' | 'EXCEPTION' | ''
  /** The customer's licences are in order. */
  isLicenseNormal?: YesNo | ''
}

/** Where orders come from: `value` is the code. */
export interface PurchaseSource {
  key: string
  value: string
}

/** Number of orders by state, and the amount that waits. */
export type PurchaseCounts = Partial<Record<PurchaseStatusCode | 'EDITING' | 'EXCEPTION', number>> & { WAIT_APPROVE_AMOUNT?: number }

export interface PurchaseCountVo {
  purchaseOrderNum: number
  purchaseBuyersNum: number
  purchaseProductNum: number
  /** What was ordered from them. */
  commitOrderNum: number
  orderBuyersNum: number
  orderProductNum: number
}

/** Of all orders, those of the house's own system, and those from outside. */
export type PurchaseCountBlocks = Record<'totalCountVo' | 'lhtPcCountVo' | 'externalCountVo', PurchaseCountVo>
