import type { CouponVo } from '../../../src/records/goods/coupon.ts'
import type { Coupon, HeldCoupon } from './coupons.ts'
import type { World } from '../world.ts'
import { channelText, conditionText } from './coupon-texts.ts'
import { coupons, heldBy, isUsed, lifeOf } from './coupons.ts'
import { yuan } from '../money.ts'
import { momentOf, timeText } from '../time.ts'

/** A coupon as it is offered, with what a customer has made of it so far. */
export function couponVo(world: World, coupon: Coupon, own: HeldCoupon[] = []): CouponVo {
  const { couponId, name, off, rate, threshold, receivable, usableFrom, usableUntil, validDays, left, perCustomer } = coupon
  const received = own.filter(held => held.couponId === couponId)
  const mayReceive = left > 0 && (!perCustomer || received.length < perCustomer)
  return {
    couponId,
    couponNm: name,
    couponType: rate ? 'DISCOUNT' : 'FULL_REDUCTION',
    fullReductionAmount: rate ? '' : yuan(off),
    discount: rate ? String(rate) : '',
    thresholdType: threshold ? 'FULL_AMOUNT' : 'NONE',
    fullAmount: yuan(threshold),
    cont: conditionText(coupon),
    illustrate: channelText(coupon),
    isShow: 'Y',
    isApp: 'Y',
    couponStatus: receivable <= Date.now() ? '进行中' : '未开始',
    getStartTime: timeText(receivable),
    useStartTime: timeText(usableFrom),
    useEndTime: timeText(usableUntil),
    useValidDay: validDays,
    useTimeType: validDays ? 'IN_THE_DAY' : undefined,
    remainQuantity: left,
    userReceivedQuantity: received.length,
    useQuantity: received.filter(held => isUsed(world, held)).length,
    isLimitTimes: perCustomer ? 'Y' : 'N',
    limitNumber: perCustomer ?? 0,
    isReciever: mayReceive ? 'Y' : 'N',
  }
}

/** The kinds of coupons that somebody holds, with the life of the newest of each. */
export function heldRecords(world: World, holderId: string): CouponVo[] {
  const own = heldBy(world, holderId)
  return world.of(coupons).flatMap((coupon) => {
    const newest = own.findLast(held => held.couponId === coupon.couponId)
    if (!newest) return []
    const { from, until } = lifeOf(coupon, newest)
    const isUse = own.every(held => held.couponId !== coupon.couponId || isUsed(world, held)) ? 'Y' : 'N'
    return { ...couponVo(world, coupon, own), isUse, startTime: timeText(from), successTime: timeText(from), useEndTime: timeText(until), failureTime: timeText(until) }
  })
}

/** A salesman's own coupons, with how many of each he can still give away. */
export const ownCoupons = (world: World, salesmanId: string): CouponVo[] =>
  heldRecords(world, salesmanId).map(({ userReceivedQuantity, useQuantity: _, ...coupon }) => ({ ...coupon, remainQuantity: userReceivedQuantity! }))

/** What a customer can still use, with how many of each he has left. */
export const usableCoupons = (world: World, buyersId: string): CouponVo[] =>
  heldRecords(world, buyersId)
    .filter(({ isUse, failureTime }) => isUse === 'N' && momentOf(failureTime)! >= Date.now())
    .map(({ userReceivedQuantity, useQuantity, ...coupon }) => ({ ...coupon, remainQuantity: userReceivedQuantity! - useQuantity! }))
