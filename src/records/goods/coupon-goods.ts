import type { ActivityTag, ProductVo } from './goods'
import type { YesNo } from '../app/page'

/** A promotion's or coupon's label on a product that can be bought with a coupon. */
export interface CouponGoodsTag extends ActivityTag {
  /** A picture of the activity, and whether it covers that of the goods. */
  fileUrl?: string
  isOpenActivityRule?: YesNo
  couponDescribe?: string
}

/** A product that a coupon is good for, with what the cart holds of it. */
export interface CouponGoods extends ProductVo {
  thumbnailUrl: string
  tagList: CouponGoodsTag[]
  salesNum?: number
  /** With the coupon. */
  discountAmountDesc?: string
  /** Left out or null when the cart holds none. */
  shoppingNum?: number | null
  shoppingItemKey?: string | null
}
