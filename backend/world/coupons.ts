import type { CouponVo } from '../../src/records/coupon'

export interface Coupon extends CouponVo {
  channelType: 'GOODS' | 'EXCHANGE'
  /** The goods it is for; none: all goods. */
  productIds: string[]
}

/** A coupon in someone's hands: a customer's, or a salesman's who may give it away. */
export interface HeldCoupon {
  receiveRecordId: string
  couponId: string
  holderId: string
  received: number
  used: boolean
}
