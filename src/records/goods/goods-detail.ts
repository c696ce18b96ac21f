import type { ActivityTag, ProductVo } from './goods'
import type { YesNo } from '../app/page'
import type { DiscountPackage } from './set-meal'

export interface ProductDetail extends ProductVo {
  imgArray?: string[]
  /** Addresses joined by ",". */
  pictUrls?: string
  retailPrice: string
  /** A price from outside the house, such as the listed one, and its name. */
  skuPrice?: string
  skuPriceName?: string
  activityTagList: ActivityTag[]
  discountPackageList?: DiscountPackage[]
  /** HTML of the description and of the instructions. */
  productDescrString: string
  instructionsString: string
  /** Addresses of scanned packages, labels and instructions. */
  packageTagManualScanList?: string[]
  lastMonthSales: number
  last3MonthAvgSales: number
  /** "0" when it is none. */
  basicVariety?: string
  basicVarietyName?: string
  isMedicareVariety: YesNo
  productLableList?: { lableNm: string }[]
  /** Cannot be sold through the app. */
  isSpecial: YesNo
  isDevice: YesNo
  /** Sold off before it expires. */
  isValidity: YesNo
  /** "N": its stock is not kept in step with the ERP. */
  syncStock: YesNo
  brandNm?: string
  approvalNumber: string
  medicareType?: string
  medicareNum?: string
  /** Origin, grade and weight of herbs. */
  zyOrigin?: string
  zyGrade?: string
  zyWeight?: string
}

/** Whether the served customer may buy a product; "N" marks a check that fails. */
export interface ProductCheckInfo {
  isBuyersLicense: YesNo
  isRange: YesNo
  isNoForbidSales: YesNo
  isNoLimitQuantity: YesNo
  isCustomerTypeBuy: YesNo
  isProductControl: YesNo
  msg: string[]
  /** Names of missing and of expired licences. */
  lackList: string[]
  expireList: string[]
  /** A business scope that the customer lacks. */
  rangeName: string
}

/** A document that proves what the product is. Every field but the name may be empty. */
export interface ProductLicense {
  licenseNm: string
  url: string
  certNum: string
  certName: string
  licenseEndDate: string
  pushDate: string
  uploadDate: string
}

export interface ProductTax {
  inputTax: string
  outputTax: string
  /** A remark on the goods. */
  remake: string
}

/** What a customer wanted to buy while it was out of stock. */
export interface OutStockRegistration {
  buyersId: string
  buyersName: string
  buyersCode: string
  /** How the salesman who asks can be reached. */
  buyersPhone: string
  userId: string
  enquiryNumber: number
  productGeneralName: string
  productId: string
  productName: string
  productCode: string
  spec: string
  unit: string
  stock: number
}
