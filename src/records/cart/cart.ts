import type { CartDiscount, DiscountTag } from './cart-discount'
import type { CouponProductCue, CouponReceiveRecord, SuitCoupon } from '../goods/coupon'
import type { CalcFreightResult } from './freight'
import type { GoodsIdentity, StockVo } from '../goods/goods'
import type { YesNo } from '../app/page'

/** A group buy that is settled at once has a cart of its own. */
export type ShoppingCartType = 'NORMAL_CART' | 'GROUP_ACTIVITY_CART'

export type SetMealItemType = 'FIX_DISCOUNT_PACKAGE' | 'COLLOCATE_DISCOUNT_PACKAGE'

/** ADDITIONAL: goods redeemed with an add-on activity; APPOINT_PRESENT: a gift that the salesman put under a line. */
export type ShoppingCartItemType = 'NORMAL' | 'VALIDITY' | 'ADDITIONAL' | 'APPOINT_PRESENT' | SetMealItemType

/** How far an activity's or a coupon's condition is met. */
export interface Collection {
  collectOrderRule?: string
  /** What is still missing, or "已达成". */
  collectOrderAmount?: string
  collectOrderLink?: string
}

/** What a line costs when so many are ordered and every reduction is counted. */
export interface EstimatedUnitPrice {
  price: string
  num: number
}

/** A line of the cart. Empty texts and missing fields mean none. */
export interface ShoppingCartItem extends GoodsIdentity, Collection {
  itemKey: string
  shoppingCartItemType: ShoppingCartItemType
  /** The goods of a set meal or of a redemption, or the gifts of an ordinary line. */
  itemDetailList?: ShoppingCartItem[]
  selected: YesNo
  /** Of a set meal or a redemption: how many sets; of its goods: pieces in all sets. */
  quantity: number
  /** "RX", "甲OTC", "乙OTC" or another text. */
  otcTypeNm: string
  /** Addresses of the picture by size: "48X48", "80X80". */
  productPicMap: Record<string, string>
  isConcludingSpecialDrugs: YesNo
  isValidity: YesNo
  expDate: string
  isNearEffectivePeriod: YesNo
  isZeroStock: YesNo
  /** What may be sold, of the chosen lot or batch when there is one. */
  stockQuantity: number
  stockVo?: StockVo
  packTotal?: number
  limitData?: string
  isCollect?: YesNo
  /** What is paid for a piece. */
  originalUnitPrice: string
  /** The ordinary price. */
  salePrice: string
  originalTotalPrice: string
  estimatedUnitPrice?: string
  estimatedUnitPriceList?: EstimatedUnitPrice[]
  activityId: string
  activityType: string
  activityNm: string
  activityEndTime?: string
  groupActivityDes?: string
  tagList: DiscountTag[]
  /** The activity fixes the lot or batch. */
  isActivityBatch?: YesNo
  batch: string
  batchId: string
  batchNumber: string
  /** From `minOrderQuantity` on, the goods are sold at the activity's price and in its multiples. */
  minBuyMultiple: number
  minOrderQuantity?: number
  /** The product's own multiple, below that. */
  productMinBuyMultiple: number
  limitQuantity?: number
  /** "DAY": the limit holds for a day. */
  isLimitQuantity?: YesNo | 'DAY'
  collectCouponRule?: string
  collectExchangeCouponRule?: string
  collectCouponAmount?: string
  collectCouponLink?: string
  isReceiveCoupon?: YesNo
  isNotUseCoupon?: YesNo
  showCouponId?: string
  suitCouponList?: SuitCoupon[]
  isMainProduct?: YesNo
  /** Of a redemption: the most sets, and the combination that was chosen. */
  maxRedemptionNum?: number
  groupLevel?: number
  isCannotUpdateNumber?: YesNo
  isAccessoryMainProduct?: YesNo
  /** Of a gift: the price it was added at. */
  maxPrice?: string
  invalidReason?: string
  remake?: string
  /** Tells the entries of a settlement apart, together with the key. */
  sort?: number
}

/** The cart of the served customer. */
export interface ShoppingCart {
  itemList: ShoppingCartItem[]
  invalidItemList: ShoppingCartItem[]
  /** Kinds of goods; the badge shows it. */
  allProductTypeTotalQuantity: number
  productTotalQuantity: number
  discountList: CartDiscount[]
  /** Coupons of the customer for goods, and those of the platform; one of each may be applied. */
  couponList: CouponReceiveRecord[]
  exchangeCouponList: CouponReceiveRecord[]
  receiveRecordId: string
  exchangeReceiveRecordId: string
  couponProductCueList: CouponProductCue[]
  shoppingCouponDescVo?: { desc: string }
  /** The power of attorney that the cart is bought under. */
  ipNum: string
  ipName: string
  /** What the server has to say about the change just made. */
  tips?: string
  additionalDesc?: string
  calcFreightResult?: CalcFreightResult
  obtainTotalIntegral: number
  productTotalAmount: string
  noFreightOriginalTotalPrice: string
  discountAmount: string
  promotionAmount: string
  couponAmount: string
  discountPackageAmount: string
  givePrice: string
  /** What is missing to the minimum order. */
  balance: string
}
