import type { YesNo } from '../app/page'

/** Goods that a customer has bought lately. */
export interface RecentProcurementVo {
  productId: string
  productCode: string
  drugNm: string
  otcType: string
  picUrl: string
  spec: string
  unit: string
  manufacturer: string
  minPrice: string
  maxPrice: string
  /** Pieces of the last three months. */
  statisticsNumber: number
  procureDate: string
  latestNum: number
}

export interface RecentProcurementCondition {
  buyersId: string
  /** "Y": only the varieties that the salesman is responsible for. */
  isBreed: YesNo
}

export interface PurchaseRecord {
  purchaseDate: string
  purchaseNum: number
  purchasePrice: string
}
