import type { ProductDetail } from '../goods/goods-detail'
import type { YesNo } from '../app/page'

/** How far a promoter has come with his application for a product. */
export type PromotionReviewStatus = 'NONE' | 'WAIT_APPROVE' | 'APPROVE_SUCCESS' | 'APPROVE_FAILURE'

/** A province, city or district. */
export interface DistrictNode {
  districtId: string
  name: string
  /** Of a province: the part of the country that it lies in, such as "华东". */
  districtTypeName?: string
  /** Asks for the nodes below this one. */
  nodeCode: string
  /** Where it is empty, all of the node is meant. */
  districtList?: DistrictNode[]
}

/** What every page that offers a product to promote needs of it. */
export interface PromotionOffer {
  popularizeId: string
  /** Pieces that go into a cart at once. */
  minBuyMultiple: number
}

/** A product that promoters sell for a fee. Amounts are texts of two decimals. */
export interface ProductPopularizeVo extends PromotionOffer {
  drugNm: string
  spec: string
  unit: string
  /** Lists leave it out. */
  dosageForm?: string
  manufacturer: string
  /** "RX", "甲OTC", "乙OTC" or another text. */
  otcType: string
  isConcludingSpecialDrugs: YesNo
  picUrl: string
  labelList: string[]
  /** What the customer pays. */
  purchasePrice: string
  /** What the promoter earns with each piece. */
  serviceCharge: string
  /** The same in percent of the price. */
  yield: string
  salesNumber: number
  /** "-1": the whole country; otherwise ids of districts, joined by ",". */
  sellZoneIds: string
  sellZone: DistrictNode[]
  reviewStatus: PromotionReviewStatus
  /** Why the application was refused. */
  returnReason: string
  supplierName: string
  /** From when until when he may promote it. */
  authorizeTime: string
}

/** The terms of a promotion. */
export interface PromotionTerms extends ProductPopularizeVo {
  referenceRetailPrice: string
  /** Pieces in stock. */
  number: number
  /** In percent. */
  grossProfitRate: string
  procurementPolicy: string
  freightRemarks: string
  /** "Y": may be promoted without an application. */
  isApplication: YesNo
  /** Who may apply. */
  require: string
  remarks: string
  /** Nobody named: every kind of customer. */
  customerTypeList: { customerTypeName: string }[]
  /** "SPECIFY_CUSTOMER" and "ALL": these customers may buy; anything else: these may not. */
  relatedCustomersType: string
}

export type PromotedProduct = Pick<
  ProductDetail,
  'productId' | 'drugNm' | 'otcType' | 'spec' | 'unit' | 'manufacturer'
  | 'imgArray' | 'isMedicareVariety' | 'brandNm' | 'productCode' | 'approvalNumber' | 'medicareNum' | 'expDate' | 'packTotal'
> & { dosageForm: string }

export interface ProductPopularizeDetail {
  productVo: PromotedProduct
  productPopularizeVo: PromotionTerms
}

/** Where a promoter may promote a product. */
export interface PopularizeDistrict {
  /** "Y": everywhere. */
  isNationwide: YesNo
  districtIdList: string[]
  districtDetailVoList: DistrictNode[]
}

export interface PopularizeApplication {
  popularizeId: string
  sellZoneIds: string
  explain: string
  phone: string
}

export type SortOrder = 'ASC' | 'DESC' | ''

/** At most one of the orders is set. */
export interface PromotedGoodsCondition {
  searchField?: string
  createTimeSort?: SortOrder
  salesNumberSort?: SortOrder
  serviceChargeSort?: SortOrder
  yieldSort?: SortOrder
}
