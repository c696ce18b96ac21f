import type { CreditAccountInfo } from '../customers/credit'
import type { YesNo } from '../app/page'
import type { PurchaseOrderItemVo } from './purchase-line'
import type { PurchaseErrorCode, PurchaseOrderVo } from './purchase-order'

/** What is handed on of a purchase order. */
export interface PurchaseOrderSaveVo {
  purchaseOrderId: string
  /** Identity-card number of who buys for the customer. */
  ipNum?: string
  receiverAddrId?: string
  salesmanId?: string
  paymentWayCode: string
  paymentWayId: string
  remark: string
  orderItemList: PurchaseOrderItemVo[]
  /** Only for orders of the purchase system. */
  freightAmount?: string
  /** From here on only for orders from outside. */
  noAccountSubmit?: YesNo
  /** "END": closed without being ordered. */
  submitType?: 'SUBMIT' | 'END'
  /** Its lines wait for the confirmation and go straight into invoicing. */
  isConfirmFlag?: YesNo
  orderTypeName?: string
  orderTypeCode?: string
}

/** "Y" blocks, "PROMPT" warns. */
export type MustCheck = 'Y' | 'PROMPT' | 'N' | ''

/** What is wrong with one of the goods. */
export interface ProductCheckVo {
  productName: string
  creditMsgList?: string[]
  licenseLackList?: string[]
  licenseExpireList?: string[]
  /** Other things about licences, in whole sentences. */
  licenseList?: string[]
}

/** What stands against handing the order on; a text that is not empty names a problem. */
export interface PurchaseHandleCheckVo {
  creditMustCheck?: MustCheck
  licenseMustCheck?: MustCheck
  /** The accounts that something is wrong with. */
  creditCheckList?: CreditAccountInfo[]
  licenseExpireStr?: string
  licenseLackStr?: string
  productScopeStr?: string
  isIdExpire?: YesNo
  creditState?: string
  productDetailList?: ProductCheckVo[]
}

/** "N": others have handled or ended the chosen lines meanwhile. */
export interface ErpAnswer { isErpsuccess?: YesNo }

export type NextPurchaseOrder = Pick<PurchaseOrderVo, 'purchaseOrderId' | 'orderSource'>

export interface LineTermination {
  purchaseOrderId: string
  purchaseDetailIds: string[]
  cancelMsg: string
  isConfirmFlag: YesNo
}

/** What becomes of invoiced goods that the customer's platform has ended. */
export interface ErrorConfirmation {
  purchaseOrderId: string
  errorState: PurchaseErrorCode
  purchaseDetailIds: string[]
  cancelMsg: '停止发货' | '继续发货' | '其他'
  remark: string
}

/** An order of the last days that looks the same. */
export interface SimilarPurchasePlan {
  purchaseOrderId: string
  purchaseOrderNo: string
  /** In words. */
  orderStatus: string
  submitTime: string
  productNms?: string[]
  orderAmount: string
}

/** One of several goods that a customer's code fits. */
export interface MatchCandidate {
  /** May be missing: the ERP knows the goods, the app doesn't. */
  productId?: string
  productCode: string
  drugNm: string
  otcType?: string
  spec: string
  unit: string
  manufacturer: string
  stockQuantity?: number
  /** So many of the customer's units are so many of ours. */
  ratio: number
  targetRatio: number
  /** The product that the code is matched to by itself. */
  elected: boolean
}
