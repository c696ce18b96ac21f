import type { ProductVo } from './goods'
import type { YesNo } from './page'
import type { DiscountPackage } from './set-meal'

export interface ProductDetail extends ProductVo {
  imgArray?: string[]
  /** Addresses joined by ",". */
  pictUrls?: string
  /** The external price, if the goods has one, and what it is called. */
  skuPrice?: number | string
  skuPriceName?: string
  discountPackageList?: DiscountPackage[]
}

/** Whether the served customer may buy a goods; "N" marks a check that fails. */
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
