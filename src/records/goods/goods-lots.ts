import type { YesNo } from '../app/page'

/** A lot (批号). */
export interface SkuInfo {
  batch: string
  prodDate: string
  expDate: string
  goodsQuantity: number
  /** What the served customer may buy of it; null when there is no figure. */
  salesStock: number | null
  /** All lots of the goods together, as the ERP counts them. */
  erpTotalStock: number
}

/** A purchase batch (批次) of a lot. */
export interface BatchPrice {
  batchId: string
  batchNumber: string
  stockDays: number
  salesStock: number | null
  useAbleStock: number | null
  /** Empty for those who may not see it. */
  batchPurchasePriceDesc: string
  /** "1": kept for orders that wait for goods; it cannot be sold. */
  isLackStock: '0' | '1'
  /** "Y": its sale is controlled; it cannot be sold. */
  controlSales: YesNo
  /** "1": its inspection report is locked; it can be sold all the same. */
  zxReportLock: '0' | '1'
  remark: string
}

/** What a line of the cart is tied to: a lot, or with a `batchNumber` a purchase batch. Null ties it to nothing. */
export interface BatchChoice extends Partial<Pick<BatchPrice, 'batchId' | 'batchNumber' | 'useAbleStock'>> {
  skuInfo?: Partial<Pick<SkuInfo, 'batch' | 'goodsQuantity'>>
}

/** One supplier's part of a lot. */
export interface BatchFactory {
  factoryNm: string
  purchaserName: string
  batchNum: number
  batchPriceList: BatchPrice[]
}

/** One owner's part of a lot. */
export interface SkuGoodsOwner {
  supplerName: string
  useAbleStock: number
  batchList: Pick<BatchPrice, 'useAbleStock' | 'batchPurchasePriceDesc'>[]
}

export interface BatchInfo {
  skuInfo: Partial<SkuInfo>
  batchFactoryList: BatchFactory[]
  skuGoodsOwnerVoList: SkuGoodsOwner[]
}

/** A lot in the list to choose from. */
export interface SkuBatchRecord {
  skuInfo: Partial<Pick<SkuInfo, 'batch' | 'expDate' | 'goodsQuantity'>>
  expDate: string
  lotNo: string
  useAbleStock: number
  /** Missing for those who may not see what it cost. */
  batchList?: SkuGoodsOwner['batchList']
}

/** Which lots are asked for; at most one of the sorts is given. */
export interface LotCondition {
  productId: string
  productCode: string
  /** Part of the lot's number. */
  batch: string
  expDateSort?: 'ASC' | 'DESC'
  stockQuantitySort?: 'ASC' | 'DESC'
  priceSort?: 'ASC' | 'DESC'
}
