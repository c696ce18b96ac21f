import type { GoodsIdentity, StockVo } from './goods'
import type { YesNo } from '../app/page'

/** A price or amount, which may carry thousands commas. */
type Figure = number | string | null

/** A product as it is compared with another. */
export interface PkGoods extends Pick<GoodsIdentity, 'productId' | 'productCode' | 'drugNm' | 'spec' | 'unit' | 'manufacturer'> {
  dosageForm?: string
  otcType?: string
  /** Nearest and farthest expiry. */
  expDate?: string
  packTotal?: number
  brandNm?: string
  medicareNum?: string
  /** For the served customer. */
  price?: Figure
  /** "未定价" when the product has no price. */
  priceStr?: string
  retailPrice?: Figure
  /** The listed price. */
  skuPrice?: Figure
  lastSellPrice?: Figure
  /** On an outside platform. */
  ysbPrice?: Figure
  stockVo?: Partial<StockVo>
  /** "Y": its sale is controlled. */
  isProductControl?: YesNo
  /** The same of a product that stands beside the reference product. */
  productCheckInfo?: Pick<PkGoods, 'isProductControl'>
}

export type TimeFrame = 'MONTH' | 'LAST_THREE_MONTH' | 'LAST_SIX_MONTH' | 'LAST_YEAR' | 'LAST_TWO_YEAR'

/** Which sales are asked for; an empty id stands for no goods. */
export interface PkQuestion {
  referenceProductId: string
  compareProductId: string
  timeFrameCode: TimeFrame
}

export interface PkSalesSummary {
  productId: string
  salesNumber?: Figure
  salesAmount?: Figure
  buyersNumber?: Figure
  orderNumber?: Figure
}

export interface PkTimePoint {
  /** As the axis shows it. */
  countTime?: string | null
  /** Pieces sold. */
  orderNum: Figure
  orderCount: Figure
  buyersCount: Figure
  orderAmount: Figure
}

export interface PkTimeSeries {
  productId: string
  drugNm: string
  statisticsList?: PkTimePoint[] | null
}

export type SalesFormat = '纯销' | '分销' | '终端'

export interface PkChannelSeries {
  productId: string
  drugNm: string
  /** One entry for each way of selling. */
  salesChannelList?: {
    salesFormat: SalesFormat
    salesChannelList?: Pick<PkTimePoint, 'countTime' | 'orderAmount'>[] | null
  }[] | null
}

/** A product that was compared before. */
export interface PkHistoryEntry {
  productPkHistoryId: string
  productId: string
  drugNm: string
  spec: string
}

/** A product that may be chosen for a comparison. */
export interface PkCandidate extends Pick<GoodsIdentity, 'productId' | 'drugNm' | 'spec' | 'unit' | 'manufacturer'> {
  otcType?: string
  minPrice?: string
  maxPrice?: string
}

export interface PkCandidateCondition {
  pkSearchType: 'SAME_CATEGORY' | 'HISTORY_BUY' | 'SEARCH'
  referenceProductId: string
  pkSearchField?: string
  /** "Y": the text was taken from a suggestion. */
  isMatchPhraseQuery?: YesNo
  otcType?: string
  expCondition?: string
  dosageForm?: string
}
