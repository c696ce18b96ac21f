import type { ShoppingCartItem } from './cart'
import type { YesNo } from '../app/page'

export type DiscountType =
  | 'DISCOUNT_ACTIVITY'
  | 'FIXED_ACTIVITY'
  | 'GROUP_ACTIVITY'
  | 'COUPON_ACTIVITY'
  | 'ADDITIONAL_ACTIVITY'
  | 'FULL_REDUCE_SEND'

/** A promotion's label on a cart line. */
export interface DiscountTag {
  discountType: DiscountType
  tag: string
  discountList: {
    activityPrice: string
    /** Pieces of the line that are beyond the activity's and cost the ordinary price. */
    salePriceQuantity: number
    /** Pieces that can still be had at the activity's price. */
    residueQuantity: number
    skuLimitQuantity: number
    residueActivityNum: number
  }[]
  minOrderQuantity?: number
  limitQuantity?: number
  activityQuantity?: number
}

/** A product that an add-on activity offers. Those with the same rule and level are redeemed together. */
export interface RedemptionOffer extends Pick<
  ShoppingCartItem,
  'productId' | 'skuId' | 'drugNm'
  | 'productNm' | 'spec' | 'unit' | 'productPicMap' | 'tagList' | 'isZeroStock' | 'originalUnitPrice' | 'salePrice'
> {
  additionalActivityRuleId: string
  groupLevel: number
  groupLevelNm: string
  /** How often the combination can still be had; missing: without end. */
  residueGroupLevelStock?: number
  /** The cart holds this combination. */
  isSelect: YesNo
  isPermission: YesNo
  /** Pieces in one set. */
  redemptionNum: number
  /** Whether pieces or money count towards the activity's condition. */
  additionalWay: 'PRODUCT' | 'AMOUNT'
}

/** What a combination comes to, and how far its condition is met. */
export interface RedemptionAmount {
  productNum: number
  additionalUnitPrice: string
  additionalSalePrice: string
  additionalDiscountPrice: string
  collectOrderRule: string
  collectOrderAmount: string
}

/** By rule and level, joined by "_". */
export type RedemptionAmounts = Record<string, RedemptionAmount>

/** A gift that comes with a full reduction. */
export interface PresentVo {
  presentNm: string
  quantity: number
  unit: string
  spec: string
  productPicMap: Record<string, string>
}

/** An add-on or full-reduction activity that lines of the cart take part in. */
export interface CartDiscount {
  /** The `activityId` of those lines. */
  discountId: string
  discountType: 'ADDITIONAL_ACTIVITY' | 'FULL_REDUCE_SEND'
  discountNm: string
  additionalProductList: RedemptionOffer[]
  additionalProductAmountMap: RedemptionAmounts
  presentList: PresentVo[]
}

/** The combinations whose condition is not met yet. */
export interface UnreachedRedemptions {
  additionalProductList: RedemptionOffer[]
  additionalAmountMap: RedemptionAmounts
}
