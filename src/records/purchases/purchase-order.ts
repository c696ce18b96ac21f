import type { BuyersProxy, BuyersReceiverAddr } from '../customers/customer'
import type { YesNo } from '../app/page'
import type { Confirmation, PurchaseOrderItemVo } from './purchase-line'
import type { PurchaseOrderOperationLogVo } from './purchase-order-log'

export type PurchaseStatusCode = 'WAIT_APPROVE' | 'PART_SUCCESS' | 'SUBMIT_ERROR' | 'SUBMIT_SUCCESS' | 'CANCEL'

/** How far the ERP has invoiced an order whose lines are all submitted. */
export type ExecuteStatus = 'WAIT_EXECUTE' | 'PART_EXECUTE' | 'ALL_EXECUTE' | 'ALL_CANCEL' | 'LACK_EXECUTE'

/** The ERP has refused lines, the customer's platform has ended what was invoiced, codes fit no goods. */
export type PurchaseErrorCode = 'SUBMIT_ERROR' | 'CANCEL_FAIL' | 'PRODUCT_CODE'

export interface ErrorStateInfoVo {
  /** In words. */
  errorState: string
  errorStateCode: PurchaseErrorCode
  errorDate: string
  /** What the salesman should do. */
  errorOperate: string
}

/** A customer's order that a salesman has to handle. */
export interface PurchaseOrderVo extends Confirmation {
  purchaseOrderId: string
  purchaseOrderNum: string
  externalPurchaseNo?: string
  /** "LHT_PC_FRONT": the house's own shop for customers; "COLLECTION_PLATFORM" and others. */
  externalSystemNo: string
  /** "PURCHASE_SYSTEM", "QX_COLLECTION_PLATFORM" and others. */
  orderSource: string
  orderSourceName: string
  orderStatusCode: PurchaseStatusCode
  orderStatus: string
  executeStatus?: ExecuteStatus
  /** Of an order that was ended. */
  cancelName?: string
  cancelTime?: string
  errorStateInfoList?: ErrorStateInfoVo[]
  /** A salesman is handling it. */
  isEditing: YesNo
  /** By when it should have been handled, that limit in working days, and how many it has waited. */
  expireDate?: string
  isExpire?: YesNo
  workDays?: number
  existDays?: number
  buyersId: string
  buyersNo: string
  buyersNm: string
  customerTypeName: string
  /** Missing while nobody is responsible. */
  salesmanId?: string
  salesmanName?: string
  salesmanContactTel?: string
  creator?: string
  createTime: string
  licenseStatus?: string
  licenseStatusName?: string
  /** Licences and credit have returned to normal; or the credit for some of the goods. */
  normalFlag?: YesNo
  creditNormalFlag?: YesNo
  buyersCreditListVo?: { creditState?: string }
  /** What is wrong with the credit, on which account, and whether it stops the submission. */
  creditStr?: string
  creditNm?: string
  creditAffectSubmit?: YesNo
  orderTotalAmount: string
  freightAmount?: string
  paymentWayCode: string
  paymentWayId: string
  remark?: string
  /** This customer's orders that wait to be handled. */
  waitTotalNum?: number
  waitTotalAmount?: string
  /** How the platform names the customer and his address, and when he ordered there. */
  externalBuyersName?: string
  externalReceiverAddr?: string
  purchaseDate?: string
}

/** An order in the list brings its lines along. */
export interface PurchaseOrderRow extends PurchaseOrderVo {
  orderItemVoList?: PurchaseOrderItemVo[]
}

export interface PurchaseProxy extends BuyersProxy {
  /** Of the customer's last order. */
  isLast?: YesNo
  /** "N": it cannot be chosen. */
  isCheck?: YesNo
}

export interface PurchaseOrderDetailVo {
  orderVo: PurchaseOrderVo
  orderItemVoList?: PurchaseOrderItemVo[]
  /** Lines whose code matches no goods. */
  matchCodeItemList?: PurchaseOrderItemVo[]
  receiverAddrVo?: BuyersReceiverAddr
  proxyVo?: PurchaseProxy
  proxyList?: PurchaseProxy[]
  orderOperationLogVo?: PurchaseOrderOperationLogVo[]
  /** Who is handling it: the userId of his account. */
  editUserId?: string
}
