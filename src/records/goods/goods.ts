import type { YesNo } from '../app/page'
import type { LastPurchase } from './variety-subscription'

export interface StockVo {
  /** Everything in the warehouse. */
  stockQuantity: number
  /** What may be sold; null when there is no figure. */
  salesStockQuantity: number | null
  /** Kept in reserve. */
  storeStockQuantity?: number
}

/** A promotion that a product takes part in. */
export interface ActivityTag {
  activityType: string
  activityId: string
  activityName: string
  activityDescribe?: string
  tag: string
  endTime: string
  limitQuantity?: number
  residueActivityNum?: number
  groupActivityDes?: string
  /** "SETTLEMENT": settled at once, in a cart of its own. */
  settlementMethod?: string
}

/** What says which product is meant. */
export interface GoodsIdentity {
  productId: string
  skuId: string
  productCode: string
  /** What it is, such as "阿莫西林胶囊". */
  drugNm: string
  /** Its brand. Most goods have none: `getGoodsName` writes the name with the brand, if there is one. */
  productNm: string
  spec: string
  unit: string
  manufacturer: string
}

/**
 * A product as lists show it. Prices are texts of two decimals; empty where there is none. The last purchase stands there
 * when the condition names a customer as `interestBuyersId`.
 */
export interface ProductVo extends GoodsIdentity, LastPurchase {
  /** "RX", "甲OTC", "乙OTC" or another text. */
  otcType: string
  picUrl: string
  /** The lot that expires first. */
  batch?: string
  /** What the served customer pays today, promotions included. */
  price: string
  /** The same as it is shown. */
  priceStr: string
  /** The ordinary price, whatever promotion runs. */
  salePrice: string
  /** Between these the price may be set. */
  minPrice: string
  maxPrice: string
  /** The price agreed with the served customer. */
  buyersPrice?: string
  /** With the best coupon, as it is shown. */
  discountAmountDesc?: string
  /** Gross margin as a fraction. */
  minRate?: number
  /** The price that no salesman may go below. */
  examPrice: string
  lastSalePrice?: string
  /** What the served customer paid last, in the app or not. */
  lastSellPrice?: string
  /** What a salesman's sales are measured by. */
  assessmentPrice?: string
  /** What he earns of the price, as a fraction. */
  agentGrossProfitRate?: number
  /** "Y": a promotion makes the price. */
  isDiscount?: YesNo
  erpLastPriceList?: string[]
  /** Listed prices. */
  gwjList?: string[]
  stockQuantity: number
  stockVo: StockVo
  isZeroStock: YesNo
  minOrderQuantity: number
  minBuyMultiple: number
  /** The least quantity is also the multiple. */
  isMinOrder?: YesNo
  midPackTotal: number
  packTotal: number
  isConcludingSpecialDrugs: YesNo
  /** The first and the last expiry of its lots. */
  expDate: string
  /** Near its expiry. */
  isSkuInfoRed: YesNo
  /** The served customer may buy it and its price may be shown. */
  isPermission: YesNo
  /** On file in the organisation. */
  isExist: YesNo
  isLhtOnSale: YesNo
  /** Bought in bulk by the state; "00" when not. */
  quantityPurchase?: string
  tagList: ActivityTag[]
}
