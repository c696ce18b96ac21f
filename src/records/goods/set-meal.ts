import type { YesNo } from '../app/page'

export type DiscountPackageType = 'FIXED_PACKAGE' | 'COLLOCATION_PACKAGE'

export interface DiscountPackageProduct {
  /** The place of the goods within the set meal. */
  discountPackageRelId: string
  discountPackageId: string
  discountPackageType: DiscountPackageType
  isMainProduct: YesNo
  isPermission: YesNo
  /** Ticked from the start, as far as permission is asked for. */
  checked?: boolean
  productId: string
  skuId: string
  drugNm: string
  productNm: string
  spec: string
  unit: string
  manufacturer: string
  otcType: string
  picUrl: string
  /** Within one set meal. */
  quantity: number
  /** Alone; may carry thousands commas, like the price within the set meal. */
  salePrice: string
  discountPackagePrice: string
}

/** Several products sold together: bought whole, or the main product with those the salesman picks. */
export interface DiscountPackage {
  discountPackageId: string
  discountPackageType: DiscountPackageType
  activityNm: string
  isPermission: YesNo
  /** Only for FIXED_PACKAGE. */
  packagePrice?: string
  /** How many may be bought, at once or, for "DAY", in a day. */
  isLimitQuantity: YesNo | 'DAY'
  limitQuantity?: number
  /** "Y": only so many are left. */
  isActivityQuantity: YesNo
  residueActivityNum?: number
  /** The main product comes first. */
  productMessageList: DiscountPackageProduct[]
}
