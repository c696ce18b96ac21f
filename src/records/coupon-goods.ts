import type { ProductVo } from './goods'
import type { YesNo } from './page'

/** A promotion's or coupon's label on a goods that can be bought with a coupon. */
export interface CouponGoodsTag {
  activityId: string
  activityType: string
  activityName: string
  tag: string
  /** A picture of the activity, and whether it covers that of the goods. */
  fileUrl?: string
  isOpenActivityRule?: YesNo
  limitQuantity?: number
  couponDescribe?: string
}

/** A goods that a coupon is good for, with what the cart holds of it. */
export interface CouponGoods extends Omit<ProductVo, 'tagList'> {
  thumbnailUrl: string
  tagList: CouponGoodsTag[]
  salesNum?: number
  /** With the coupon. */
  discountAmountDesc?: string
  /** Null when the cart holds none. */
  shoppingNum: number | null
  shoppingItemKey: string | null
}
