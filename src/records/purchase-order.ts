import type { BuyersProxy, BuyersReceiverAddr } from './customer'
import type { YesNo } from './page'
import type { PurchaseItemLogVo, PurchaseOrderOperationLogVo } from './purchase-order-log'

export type PurchaseStatusCode = 'WAIT_APPROVE' | 'PART_SUCCESS' | 'SUBMIT_ERROR' | 'SUBMIT_SUCCESS' | 'CANCEL'

/** Of a line; "END": closed without being submitted. */
export type PurchaseLineStatus = 'WAIT_APPROVE' | 'PART_SUCCESS' | 'SUBMIT_SUCCESS' | 'CANCEL' | 'END'

/** How far the ERP has invoiced an order whose lines are all submitted. */
export type ExecuteStatus = 'WAIT_EXECUTE' | 'PART_EXECUTE' | 'ALL_EXECUTE' | 'ALL_CANCEL' | 'LACK_EXECUTE'

/** The ERP has refused lines, the customer's platform has ended what was invoiced, codes fit no goods. */
export type PurchaseErrorCode = 'SUBMIT_ERROR' | 'CANCEL_FAIL' | 'PRODUCT_CODE'

/** "1": to be confirmed until `confirmEndTime`, after which the server goes on by itself. "0": that is over. */
interface Confirmation {
  confirmFlag?: '1' | '0' | ''
  /** "yyyy-MM-dd HH:mm:ss" */
  confirmEndTime?: string
}

export interface ErrorStateInfoVo {
  /** In words. */
  errorState: string
  errorStateCode: PurchaseErrorCode
  errorDate: string
  /** What the salesman should do. */
  errorOperate: string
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
  /** The goods' code in the customer's system. */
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
  buyersCreditListVo?: { creditState: string }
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
