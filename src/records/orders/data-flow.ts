/** What the records of all three flows say. Figures are shown as they come; dates may be missing. */
export interface FlowGoods {
  goodsId: string
  goodsName: string
  model: string
  unit: string
  lotNo: string
  factoryName: string
  supplierName: string
  productDate?: string
  expireDate?: string
  stockName: string
  packageP: string
}

/** Goods that went to a customer, or came back from him. */
export interface SalesDataFlowVo extends FlowGoods {
  clientName: string
  clientCode: string
  /** Holds "销退" for a return. */
  outStcTypeName?: string
  outStockDate?: string
  /** Number of the sales document, and when it was made. */
  salesId: string
  createDate?: string
  outStcQuantity: number
  sellPriTax: string
  sellPriNoTax: string
  sellMoneyTax: string
  sellMoneyNoTax: string
  deliveryAddress?: string
  zxLogisticsRemark?: string
}

/** Goods that a branch company bought. */
export interface PurchaseDataFlowVo extends FlowGoods {
  ownerName: string
  ownerCode: string
  /** Holds "采购单" for an ordinary purchase. */
  inStcTypeName?: string
  inStockDate?: string
  keepDate?: string
  inStcQuantity: number
  inStcPriTax: string
  inStcPriNoTax: string
  inStcMoneyTtax: string
  inStcMoneyNoTax: string
}

/** Goods that a branch company has in stock. */
export interface StockDataFlowVo extends FlowGoods {
  ownerName: string
  /** "合格" and others. */
  goodsStatus?: string
  creatDate?: string
  inStockDate?: string
  availableInventoryQuantity: number
  inventoryQuantity: number
  weightedCost: string
  weightedCostTax: string
  costAmount: string
  costAmountTtax: string
  supplierCode: string
  approvalNumber: string
}

/** Days on which goods left the stock (ck), were invoiced (kp), entered the stock (rk) or were booked (yw). */
export type FlowDate = 'ck' | 'kp' | 'rk' | 'yw'

export type FlowDays = Partial<Record<`${FlowDate}StartTime` | `${FlowDate}EndDate`, string | null>>

/** What restricts a flow; an empty text or null restricts nothing. */
export interface FlowCondition extends FlowDays {
  supplierId: string
  goodsId: string
  customId: string
  /** The same code as `customId`. */
  clientCode: string
  lotNo?: string
}

/** What a flow can be restricted to, by what was asked for. */
export interface DataFlowBasicInfo {
  supplier: { supplierCode: string, supplierName: string }
  product: { goodsId: string, goodsName: string }
  customer: { customId: string, customName: string }
}
