import type { YesNo } from '../app/page'

/** From which side an order between two companies of the group is seen: the own one sells, or buys. */
export type TransferOrderType = 'SALES' | 'PURCHASE'

/** Waits for its invoice, is on its way, completed, closed. */
export type TransferStatCode = 'WAIT_SEND' | 'SEND' | 'FINISH' | 'CLOSED'

/** What lists and details of transfer orders both tell. */
interface TransferOrderHead {
  orderId: string
  orderNum: string
  processStatCode: TransferStatCode
  /** The state in the server's own words. */
  processStatName: string
  /** Who submitted it. */
  userName: string
  createTime: string
  /** Why it was closed. */
  abnormalCauses?: string
}

export interface TransferOrderGoods {
  productNm: string
  originalUnitPrice: string
  spec: string
  unit: string
  manufacturer: string
  num: number
}

/** How a parcel travels. Its times are missing while nobody has reported them. */
export interface TransferTransport {
  logisticsCompanyNm?: string
  /** "N": on its way. */
  isBuyerSigned?: YesNo
  sendTime?: string
  signedTime?: string
}

/** An order between two companies, as lists show it. */
export interface TransferOrderVo extends TransferOrderHead {
  /** How much of what is on its way has arrived. */
  signState?: 'PART_SIGN' | 'FINISH_SIGN' | ''
  purchaseMerchantNm: string
  saleMerchantNm: string
  orderTotalAmount: string
  productVoList?: TransferOrderGoods[] | null
  /** The newest parcel. */
  packageVo?: TransferTransport | null
}

/** Which orders are asked for. An empty text or list restricts nothing. */
export interface TransferOrderCondition {
  orderType: TransferOrderType
  /** A `TransferStatCode`. */
  processStatCode?: string
  orderNum?: string
  /** Name or code of goods. */
  productSearch?: string
  /** "2024-03-05 00:00:00" */
  startTime?: string
  endTime?: string
  purchaseOrgIdList?: string[]
  salesOrgIdList?: string[]
}

/** How many orders wait for something. */
export interface OrderNumberVo {
  waitSendCount?: number
  sendCount?: number
}

export interface TradingCompany { orgId: string, merchantNm: string }

export interface TransferOrderItem {
  productCode: string
  productNm: string
  salePrice: string
  spec: string
  unit: string
  manufacturer: string
  quantity: number
}

/** How much of an order has reached a state. */
export interface TransferProgress {
  processStatType: Exclude<TransferStatCode, 'CLOSED'>
  processStatName: string
  distributionNum: number
  /** What that is counted against. */
  allNum: number
  createTime?: string
}

/** Goods of an order that were invoiced. */
export interface TransferInvoicing {
  productCode: string
  distributionNum?: number
  /** "Y": they will not come any more. */
  isItemException?: YesNo
  createTime: string
  batch?: string
  expDate?: string
}

export interface TransferPackage extends TransferTransport {
  logisticsOrderNum?: string
  /** "Y": its receipt was recorded by itself. */
  isAutomatic?: YesNo
  itemDetailVos?: { drugNm: string, spec: string, unit: string, quantity: number }[] | null
}

export interface TransferLogEntry {
  /** "订单已开票，数量10": a title and its message. */
  operationExplainString?: string
  operationTime: string
  operationManNm: string
}

/** One order between two companies, with all that has happened to it. */
export interface TransferOrderDetailVo extends TransferOrderHead {
  /** The other company, and whom to call there. */
  merchantNm: string
  ceoName?: string
  ceoMobile?: string
  receiverAddrVo?: { receiverName?: string, receiverMobile?: string, receiverAddr?: string } | null
  paymentWayCodeDesc?: string
  orderChannelNm?: string
  remark?: string
  productTotalAmount: string
  orderItemList?: TransferOrderItem[] | null
  lcDistributionItemVoList?: TransferProgress[] | null
  distributionItemVoList?: TransferInvoicing[] | null
  /** Newest first. */
  packageVos?: TransferPackage[] | null
  operateHistory?: TransferLogEntry[] | null
}

/** An order to be placed: at a company's own price, or at the price of its answer to an inquiry. */
export interface TransferOrderSaveVo {
  saveType: 'PRODUCT' | 'INQUIRY'
  skuId: string
  /** The answer; only of "INQUIRY". */
  replyId?: string
  /** "12", "1.5" */
  quantity: string
  /** Names the power of attorney. */
  ipNum: string
  buyersReceiverAddrId: string
  remark: string
}
