import type { ProductDetail } from '../goods/goods-detail'
import type { YesNo } from '../app/page'

/** What goods of the cloud-procurement zone are good for, for whom, and why they sell. */
export type LcLabelType = 'INDICATION' | 'USER_TYPE' | 'SELLING'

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

/** All about one product. */
export interface LcProductDetail extends LcProduct, Partial<
  Pick<ProductDetail, 'brandNm' | 'approvalNumber' | 'medicareType' | 'medicareNum' | 'zyOrigin' | 'zyGrade' | 'zyWeight' | 'expDate'>
> {
  /** Pieces of a carton, and of the packs in it. */
  packTotal?: number
  midPackTotal?: number
  /** Addresses joined by ",", the main picture first. */
  picUrl?: string
  /** HTML of the description and of the instructions. */
  productDescrStr?: string
  instructionsStr?: string
  isDevice?: YesNo
  isConcludingSpecialDrugs?: YesNo
}

/** A document of goods, a PDF or a picture. */
export interface LcProductLicense { licenseNm: string, url?: string }

/** Which goods of the zone are asked for, and in which order. */
export interface LcProductCondition {
  searchName?: string
  /** A list that the zone's office has put together. */
  promotionCategoryId?: string | null
  isDefaultSort?: YesNo
  salesSort?: YesNo | ''
  /** Goods with a promotion of their maker come first. */
  isPolicy?: YesNo
  /** Provinces whose companies can send the goods, by `districtId`. */
  areas?: string[]
  /** "RX", "A_OTC", "B_OTC" or "OTHER". */
  otcTypes?: string[]
  /** Whether the state buys it for all hospitals; empty for both. */
  isJicai?: YesNo | ''
  /** "SIX_MONTHS", "ONE_YEARS", "ONE_TO_TWO_YEARS" or "THAN_TWO_YEARS". */
  expType?: string
  /** Its name, not its code. */
  dosageForm?: string
  minPrice?: string
  maxPrice?: string
  /** Codes, joined by ",". */
  manufacturer?: string
  /** A list for each type of label; of each list one is enough. */
  labelCodes?: string[][]
  /** Only what the zone's office has put in front. */
  isTop?: YesNo | ''
  newOnSaleSort?: YesNo | ''
}

export interface LcLabel {
  name: string
  code: string
  /** By which a dosage form is searched for. */
  dictName?: string
}

/** The labels of one type that are found among goods. */
export type LcLabelGroup =
  | { type: LcLabelType, labelList?: LcLabel[] }
  /** By initial, or "#", in the order in which they are shown. */
  | { type: 'DOSAGE_FORM' | 'MANUFACTURER', labelMap?: Record<string, LcLabel[]> }
