import type { YesNo } from './page'

/** What goods of the cloud-procurement zone are good for, and for whom. */
export type LcLabelType = 'INDICATION' | 'USER_TYPE'

/** Goods that companies of the group offer each other. */
export interface LcProduct {
  /** Its key in the zone. */
  productCode: string
  productName?: string
  drugName: string
  spec: string
  unit: string
  manufacturer: string
  /** "RX", "甲OTC", "乙OTC" or another text. */
  otcType?: string
  /** The lowest and the highest price within the group; empty or 0 where there is none. */
  minPrice?: number | string
  maxPrice?: number | string
  /** What another platform asks, and on which day it did: "2024-03-05". */
  ysbPrice?: number | string
  ysbPriceDate?: string
  /** Pieces of the last six months. */
  sales?: number
  /** Those of them that went to pharmacies and clinics. */
  terminalSales?: number
  /** Companies that have it in stock. */
  stockOrgNum: number
  labelListMap?: Partial<Record<LcLabelType, string[]>>
}

/** Which goods of the zone are asked for, and in which order. */
export interface LcProductCondition {
  /** Only what the zone's office has put in front. */
  isTop?: YesNo | ''
  newOnSaleSort?: YesNo | ''
  salesSort?: YesNo | ''
}
