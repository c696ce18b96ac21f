import type { CouponVo } from '../../src/records/coupon.ts'
import type { World } from './world.ts'
import { refuse } from '../answer.ts'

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

/** A salesman's own coupons, with how many of each he can still give away. */
export function ownCoupons({ coupons, heldCoupons }: World, salesmanId: string): CouponVo[] {
  const held = heldCoupons.filter(piece => piece.holderId === salesmanId)
  return coupons.filter(({ couponId }) => held.some(piece => piece.couponId === couponId)).map(({ channelType: _, productIds: __, ...coupon }) => ({
    ...coupon,
    startTime: coupon.useStartTime,
    failureTime: coupon.useEndTime,
    remainQuantity: held.filter(piece => piece.couponId === coupon.couponId).length,
  }))
}

/** Hands a salesman's coupons over to a customer. */
export function giveCoupons({ heldCoupons }: World, salesmanId: string, buyersId: string, couponId: string, count: number) {
  const given = heldCoupons.filter(piece => piece.holderId === salesmanId && piece.couponId === couponId).slice(0, count)
  if (!Number.isInteger(count) || count < 1) refuse('1', '赠送数量不正确')
  if (given.length < count) refuse('1', '持有优惠券数量不足,无法赠送')
  for (const piece of given) Object.assign(piece, { holderId: buyersId, received: Date.now() })
}
