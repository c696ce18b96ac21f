import type { YesNo } from './page'

export interface StockVo {
  /** Everything in the warehouse. */
  stockQuantity: number
  /** What may be sold; null when there is no figure. */
  salesStockQuantity: number | null
  storeStockQuantity?: number
}

/** A promotion that a goods takes part in. */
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

/** What says which goods is meant. */
export interface GoodsIdentity {
  productId: string
  skuId: string
  productCode: string
  drugNm: string
  productNm: string
  spec: string
  unit: string
  manufacturer: string
}

/** A goods as lists and the detail page show it. */
export interface ProductVo extends GoodsIdentity {
  dosageForm: string
  /** "RX", "甲OTC", "乙OTC" or another text. */
  otcType: string
  picUrl: string
  batch?: string
  /** 0: not priced yet. */
  price: number
  priceStr: string
  salePrice: string
  retailPrice: string
  minPrice: string
  maxPrice: string
  /** Gross margin as a fraction. */
  minRate?: number
  /** The price that no salesman may go below. */
  examPrice: string
  lastSalePrice?: string
  erpLastPriceList?: string[]
  /** Agreed with the served customer. */
  buyersPrice?: number | string
  /** After coupons, as it is shown. */
  discountAmountDesc?: string
  /** Listed prices. */
  gwjList?: string[]
  stockQuantity: number
  stockVo: StockVo
  isZeroStock: YesNo
  minOrderQuantity: number
  minBuyMultiple: number
  midPackTotal: number
  packTotal: number
  isConcludingSpecialDrugs: YesNo
  isSpecial: YesNo
  isDevice: YesNo
  isValidity: YesNo
  expDate: string
  /** Near its expiry. */
  isSkuInfoRed: YesNo
  /** The served customer may buy it and its price may be shown. */
  isPermission: YesNo
  /** On file in the organisation. */
  isExist: YesNo
  isLhtOnSale: YesNo
  isMedicareVariety: YesNo
  /** Bought by the state in volume, unless empty or "00". */
  quantityPurchase?: string
  approvalNumber: string
  tagList: ActivityTag[]
  activityTagList: ActivityTag[]
}

/** A lot (批号). */
export interface SkuInfo {
  batch: string
  prodDate: string
  expDate: string
  goodsQuantity: number
  /** What the served customer may buy of it; null when there is no figure. */
  salesStock: number | null
}

/** A purchase batch (批次) of a lot. */
export interface BatchPrice {
  batchId: string
  batchNumber: string
  stockDays: number
  salesStock: number
  useAbleStock: number
  batchPurchasePriceDesc: string
  isLackStock: string
  controlSales: YesNo
  zxReportLock: string
  remark: string
}

/** One supplier's part of a lot. */
export interface BatchFactory {
  factoryNm: string
  purchaserName: string
  batchNum: number
  batchPriceList: BatchPrice[]
}

export interface BatchInfo {
  skuInfo: SkuInfo
  batchFactoryList: BatchFactory[]
}
