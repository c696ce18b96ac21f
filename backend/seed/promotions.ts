/*
 * Makes the running activities, the coupons and the pieces of them that people hold. Coupons come
 * first, since heldCoupons picks from the finished list by its status text. All three draw from
 * the generator passed in, so an added or moved draw changes the values that follow.
 */
import type { Activity } from '../world/activities.ts'
import type { Coupon, HeldCoupon } from '../world/coupons.ts'
import type { Customer } from '../world/customers.ts'
import type { Goods } from '../world/goods.ts'
import type { Random } from './random.ts'
import { isSpecialDrug } from '../world/goods.ts'
import { DAY, midnight, timeText } from '../world/time.ts'
import { sellable } from './goods.ts'

/**
 * Type, name, description, tag and the share of the price that is left; a share of 1 keeps the
 * ordinary price.
 */
const activityKinds = [
  ['DISCOUNT', '周三秒杀日', '限时限量，抢完恢复原价', '秒杀', 0.82],
  ['DISCOUNT', '换季感冒专场', '感冒止咳类限时特惠', '秒杀', 0.85],
  ['FIXED', '慢病用药一口价', '活动期间固定价供货', '一口价', 0.88],
  ['GROUP_ACTIVITY', '基层诊所拼团', '满 50 盒成团', '拼团', 0.8],
  ['FULL_REDUCE_SEND', '满 500 元减 20 元', '单笔满 500 元立减 20 元', '满减送', 1],
  ['ADDITIONAL_ACTIVITY', '加 1 元换购口罩', '满 200 元加价换购', '加价购', 1],
] as const

export function activities(random: Random, goods: Goods[]): Activity[] {
  // Special drugs are taken out before the draw, so no activity can offer one. A product priced
  // 1000 costs 820 under the first kind. Activities end one second before a midnight.
  const range = sellable(goods).filter(entry => !isSpecialDrug(entry))
  return activityKinds.map(([activityType, activityName, activityDescribe, tag, share], index) => ({
    activityId: `a${101 + index}`,
    activityType,
    activityName,
    activityDescribe,
    tag,
    starts: midnight(random.between(1, 10)),
    ends: midnight(-random.between(2, 20)) - 1000,
    items: new Map(random.some(range, 12).map(entry =>
      [entry.productId, { price: Math.round(entry.price * share), left: random.between(20, 300), limit: random.pick([0, 20, 50]) }])),
  }))
}

/** Name, amount off in yuan or rate, threshold in yuan, whether it is a platform coupon, whether receiving has begun. */
const couponKinds = [
  ['全场满 300 减 15', 15, 300, true, true],
  ['新客首单立减 10 元', 10, 0, true, true],
  ['慢病品种满 500 减 40', 40, 500, false, true],
  ['感冒用药 9.5 折券', 9.5, 200, false, true],
  ['中成药满 800 减 60', 60, 800, false, true],
  ['月末冲量 9 折券', 9, 1000, false, false],
] as const

export function coupons(random: Random, goods: Goods[]): Coupon[] {
  return couponKinds.map(([couponNm, value, threshold, forAll, begun], index) => {
    // The name alone decides between rate and amount: 9.5 折 gives the discount '9.5' and no
    // amount, 减 15 gives '15.00' and no discount. Renaming a coupon can therefore change its type.
    const isRate = couponNm.includes('折')
    // A begun coupon opened ten days ago and can be used for sixty days from then, so about fifty
    // remain; the other opens in three days.
    const opens = midnight(begun ? 10 : -3)
    return {
      couponId: `c${101 + index}`,
      couponNm,
      couponType: isRate ? 'DISCOUNT' : 'FULL_REDUCTION',
      fullReductionAmount: isRate ? '' : value.toFixed(2),
      discount: isRate ? String(value) : '',
      thresholdType: threshold ? 'FULL_AMOUNT' : 'NONE',
      fullAmount: threshold.toFixed(2),
      illustrate: forAll ? '全部商品可用，特殊药品除外' : '仅限指定商品使用，不与其他商品券叠加',
      isShow: 'Y',
      isApp: 'Y',
      couponStatus: begun ? '进行中' : '未开始',
      getStartTime: timeText(opens),
      useStartTime: timeText(opens),
      useEndTime: timeText(opens + 60 * DAY),
      remainQuantity: random.between(50, 500),
      isLimitTimes: 'Y',
      limitNumber: random.between(1, 3),
      channelType: forAll ? 'EXCHANGE' : 'GOODS',
      productIds: forAll ? [] : random.some(goods, 40).map(entry => entry.productId),
    }
  })
}

/** Customers hold one to three different coupons; salesmen hold several pieces of each to give away. */
export function heldCoupons(random: Random, coupons: Coupon[], customers: Customer[], salesmanIds: string[]): HeldCoupon[] {
  // This text has to stay equal to the couponStatus that coupons writes, or nobody holds anything.
  const begun = coupons.filter(coupon => coupon.couponStatus === '进行中')
  // The number of pieces is drawn anew for each coupon, so a salesman may hold two of one and
  // seven of another. Record ids stay unique because a holder gets each coupon once.
  const hold = (holderId: string, pieces: () => number) => random.some(begun, random.between(1, 3)).flatMap(({ couponId }) =>
    Array.from({ length: pieces() }, (_, index): HeldCoupon =>
      ({ receiveRecordId: `${holderId}-${couponId}-${index + 1}`, couponId, holderId, received: midnight(random.between(1, 9)), used: false })))
  return [...customers.flatMap(({ buyersId }) => hold(buyersId, () => 1)), ...salesmanIds.flatMap(id => hold(id, () => random.between(1, 8)))]
}
