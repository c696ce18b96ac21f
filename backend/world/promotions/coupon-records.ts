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

/** A coupon as somebody holds it, with the life of this piece. */
function heldRecord(world: World, coupon: Coupon, own: HeldCoupon[], held: HeldCoupon): CouponVo {
  const { from, until } = lifeOf(coupon, held)
  return {
    ...couponVo(world, coupon, own),
    isUse: isUsed(world, held) ? 'Y' : 'N',
    startTime: timeText(from),
    successTime: timeText(from),
    useEndTime: timeText(until),
    failureTime: timeText(until),
  }
}

/** Every coupon that somebody holds, also several of a kind, the newest of a kind last. */
export function heldRecords(world: World, holderId: string): CouponVo[] {
  const own = heldBy(world, holderId)
  return world.of(coupons).flatMap(coupon => own
    .filter(held => held.couponId === coupon.couponId)
    .map(held => heldRecord(world, coupon, own, held)))
}

/** The kinds of them, with the life of the newest of each; one is used when none of its kind is left. */
function heldKinds(world: World, holderId: string): CouponVo[] {
  const all = heldRecords(world, holderId)
  const isLeft = new Set(all.filter(({ isUse }) => isUse === 'N').map(({ couponId }) => couponId))
  return all
    .filter(({ couponId }, place) => couponId !== all[place + 1]?.couponId)
    .map(newest => ({ ...newest, isUse: isLeft.has(newest.couponId) ? 'N' : 'Y' }))
}

/** A salesman's own coupons, with how many of each he can still give away. */
export const ownCoupons = (world: World, salesmanId: string): CouponVo[] =>
  heldKinds(world, salesmanId)
    .map(({ userReceivedQuantity, useQuantity: _, ...coupon }) => ({ ...coupon, remainQuantity: userReceivedQuantity! }))

/** What a customer can still use, with how many of each he has left. */
export const usableCoupons = (world: World, buyersId: string): CouponVo[] =>
  heldKinds(world, buyersId)
    .filter(({ isUse, failureTime }) => isUse === 'N' && momentOf(failureTime)! >= Date.now())
    .map(({ userReceivedQuantity, useQuantity, ...coupon }) => ({ ...coupon, remainQuantity: userReceivedQuantity! - useQuantity! }))
