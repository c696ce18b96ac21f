import type { YesNo } from '../app/page'
import type { PurchaseItemLogVo } from './purchase-order-log'

/** Of a line; "END": closed without being submitted. */
export type PurchaseLineStatus = 'WAIT_APPROVE' | 'PART_SUCCESS' | 'SUBMIT_SUCCESS' | 'CANCEL' | 'END'

/** "1": to be confirmed until `confirmEndTime`, after which the server goes on by itself. "0": that is over. */
export interface Confirmation {
  confirmFlag?: '1' | '0' | ''
  /** "yyyy-MM-dd HH:mm:ss" */
  confirmEndTime?: string
}

/** A line that was ended, by whom and why. */
export interface TerminationRecord {
  operateUser: string
  operateMsg: string
  operateDate: string
}

export interface PurchaseOrderItemVo extends Confirmation {
  purchaseOrderDetailId: string
  purchaseOrderId: string
  /** The goods that the line is matched to. */
  productId: string
  productCode: string
  /** The product's code in the customer's system. */
  externalProductCode?: string
  drugNm: string
  productNm: string
  spec: string
  unit: string
  manufacturer: string
  otcType: string
  thumbnailUrl: string
  /** The buying project that the line belongs to. */
  projectName?: string
  quantity: number
  minBuyMultiple?: number
  /** Amounts may carry thousands commas. */
  originalUnitPrice: string
  originalTotalPrice: string
  /** What was agreed with the customer, what the goods cost the salesman, and what the ERP sold them for last. */
  buyersPrice?: string
  examPrice?: string
  erpLastPrice?: string
  detailStatus: PurchaseLineStatus
  isRead: YesNo
  remark: string
  /** `TerminationRecord[]` as JSON; may be empty. */
  cancelMsg?: string
  volumeBasedProcurement?: YesNo
  /** Pieces that were invoiced, have become an out-of-stock order, and were ended. May come as text. */
  executeNum?: number | string
  lackNum?: number | string
  cancelNum?: number | string
  lackOrderId?: string
  lackOrderQuantity?: number | string
  /** In words. */
  lackOrderStatus?: string
  /** The customer's code fits several goods. */
  isMoreMatchCode?: YesNo
  /** Why a code fits no goods; "SYSTEM": the server could not decide. */
  matchCodeFail?: string
  detailLogs?: PurchaseItemLogVo[]
}
