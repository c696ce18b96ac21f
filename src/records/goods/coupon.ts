import type { ShoppingCartItem } from '../cart/cart'
import type { YesNo } from '../app/page'

/** A coupon as it is offered. */
export interface CouponVo {
  couponId: string
  couponNm: string
  couponType: 'FULL_REDUCTION' | 'DISCOUNT'
  /** Amount off; only for FULL_REDUCTION. */
  fullReductionAmount: string
  /** 9.5 means 5 % off; only for DISCOUNT. */
  discount: string
  thresholdType: 'NONE' | 'FULL_AMOUNT'
  /** May carry thousands commas. */
  fullAmount: string
  cont?: string
  illustrate: string
  isShow: YesNo
  isApp: YesNo
  couponStatus: '进行中' | '未开始'
  getStartTime: string
  /** Life of a coupon that somebody holds, and from when he may use it. */
  startTime?: string
  failureTime?: string
  successTime?: string
  useStartTime: string
  useEndTime: string
  /** Days of validity after receiving, in place of fixed dates. */
  useValidDay?: number
  useTimeType?: 'IN_THE_DAY' | 'TIMES_OF_THE_DAY'
  /** How many can still be received; of a salesman's own, how many he holds. */
  remainQuantity: number
  /** How many the served customer has received, and how many of those he has used. */
  userReceivedQuantity?: number
  useQuantity?: number
  /** "Y": none of those that he received is left. */
  isUse?: YesNo
  isLimitTimes: YesNo
  limitNumber: number
  /** "Y": the customer may still receive it. */
  isReciever?: YesNo
  /** "N": it cannot be received. */
  isReceived?: YesNo
}

/** A coupon in someone's hands, as carts and settlements list it. */
export interface CouponReceiveRecord {
  /** Of a salesman's coupon: only when the customer holds the same one, and then the customer's. */
  receiveRecordId?: string
  couponId: string
  couponNm: string
  couponTypeNm: '满减' | '折扣'
  /** Amount off or rate. */
  discount: string
  discountDesc: string
  illustrate: string
  useStartTime: string
  useEndTime: string
  /** Missing to the threshold; such a coupon cannot be chosen. */
  differenceAmount?: string
  isUse: YesNo
  /** Sent back as it came; which kind a coupon is tells the list that holds it. */
  channelType: string
}

/** A coupon that suits a line, with what the cart holds for it. */
export interface SuitCoupon {
  couponId: string
  couponNm: string
  subtotal: string
  /** Missing to the threshold; empty when it is reached. */
  differenceAmount: string
}

/** The lines of the cart that a coupon is good for. */
export interface CouponProductCue {
  showCouponId: string
  cartItemList: Pick<ShoppingCartItem, 'productPicMap' | 'drugNm' | 'originalUnitPrice' | 'quantity' | 'productId' | 'batch'>[]
  productIds: string[]
}

/** A salesman's coupon that is given to the customer and used at once. */
export type ChosenCoupon = Pick<CouponReceiveRecord, 'couponId' | 'receiveRecordId' | 'channelType'>
