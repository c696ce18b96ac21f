import type { CreditAccountInfo } from './credit'
import type { BuyersProxy, BuyersReceiverAddr } from './customer'
import type { YesNo } from './page'

export type PurchaseStatusCode = 'WAIT_APPROVE' | 'PART_SUCCESS' | 'SUBMIT_ERROR' | 'SUBMIT_SUCCESS' | 'CANCEL'

export interface ErrorStateInfoVo {
  errorState: string
  errorStateCode: string
  errorDate: string
  /** What the salesman should do. */
  errorOperate: string
}

export interface PurchaseOrderItemVo {
  purchaseOrderDetailId: string
  purchaseOrderId: string
  productId: string
  productCode: string
  /** The goods' code in the customer's system. */
  externalProductCode?: string
  drugNm: string
  productNm: string
  spec: string
  unit: string
  manufacturer: string
  otcType: string
  thumbnailUrl: string
  quantity: number
  minBuyMultiple: number
  /** Amounts may carry thousands commas. */
  originalUnitPrice: string
  originalTotalPrice: string
  detailStatus: string
  isRead: YesNo
  remark: string
}

/** A customer's order that a salesman has to handle. */
export interface PurchaseOrderVo {
  purchaseOrderId: string
  purchaseOrderNum: string
  externalPurchaseNo?: string
  externalSystemNo: string
  orderSource: string
  orderSourceName: string
  orderStatusCode: PurchaseStatusCode
  orderStatus: string
  errorState?: string
  errorStateInfoList?: ErrorStateInfoVo[]
  isEditing: YesNo
  expireDate: string
  isExpire?: YesNo
  buyersId: string
  buyersNo: string
  buyersNm: string
  customerTypeName: string
  salesmanId?: string
  salesmanName?: string
  createTime: string
  orderTotalAmount: string
  freightAmount: string
  paymentWayCode: string
  paymentWayId: string
  remark: string
  orderItemVoList: PurchaseOrderItemVo[]
}

export interface PurchaseOrderOperationLogVo {
  logType?: string
  logNo: string
  operatorMsg: string
  operatorRemark: string
  operatorRemarkNew: string
  operatorUser: string
  createTime: string
  orderStatus: string
}

export interface PurchaseOrderDetailVo {
  orderVo: PurchaseOrderVo
  orderItemVoList: PurchaseOrderItemVo[]
  /** Lines whose code matches no goods. */
  matchCodeItemList?: PurchaseOrderItemVo[]
  receiverAddrVo?: BuyersReceiverAddr
  receiverAddrList: BuyersReceiverAddr[]
  proxyVo?: BuyersProxy
  proxyList: BuyersProxy[]
  orderOperationLogVo: PurchaseOrderOperationLogVo[]
  /** Who holds the order for editing. */
  editUserId?: string
}

export interface PurchaseOrderSaveVo {
  purchaseOrderId: string
  ipNum: string
  receiverAddrId: string
  salesmanId: string
  paymentWayCode: string
  paymentWayId: string
  remark: string
  orderItemList: PurchaseOrderItemVo[]
  /** Only for orders of the purchase system. */
  freightAmount?: string
  /** Only for orders from outside. */
  noAccountSubmit?: string
  submitType?: string
  isConfirmFlag?: string
  orderTypeName?: string
  orderTypeCode?: string
}

/** "Y" blocks, "PROMPT" warns. */
type MustCheck = 'Y' | 'PROMPT' | 'N' | ''

/** What stands against handing the order on; a text that is not empty names a problem. */
export interface PurchaseHandleCheckVo {
  creditMustCheck: MustCheck
  licenseMustCheck: MustCheck
  creditCheckList: CreditAccountInfo[]
  licenseExpireStr: string
  licenseLackStr: string
  productScopeStr: string
  isIdExpire: YesNo
}

/** Number of orders by state, and the amount that waits. */
export type PurchaseCounts = Partial<Record<PurchaseStatusCode | 'EDITING' | 'EXCEPTION', number>> & { WAIT_APPROVE_AMOUNT?: number }
