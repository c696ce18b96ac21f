/*
 * Seeds the coupons and who holds them. A short list of kinds is filled up with defaults to make
 * coupons `c101` to `c109`, and the second seed reads these back from the world to hand out those
 * that can be used now. Amounts are in cents: 满 300 减 15 is a threshold of 30,000 and 1,500 off.
 */
import type { Coupon, HeldCoupon } from '../../world/promotions/coupons.ts'
import { Random } from '../random.ts'
import { coupons, heldCoupons } from '../../world/promotions/coupons.ts'
import { starts } from '../../world/subject.ts'
import { isSpecialDrug } from '../../world/goods/goods.ts'
import { DAY, midnight } from '../../world/time.ts'
import { now } from '../moments.ts'

type CouponSeed = Pick<Coupon, 'name' | 'off' | 'threshold'> & Partial<Coupon>

/**
 * A function and not a constant, so that the `midnight()` dates are reckoned when the seed runs
 * and not when the module loads.
 */
const kinds = (): CouponSeed[] => [
  { name: '全场满 300 减 15', off: 1500, threshold: 30_000, channel: 'EXCHANGE' },
  { name: '新客首单立减 10 元', off: 1000, threshold: 0, channel: 'EXCHANGE', perCustomer: 1 },
  { name: '慢病品种满 500 减 40', off: 4000, threshold: 50_000 },
  { name: '感冒用药 9.5 折券', rate: 9.5, off: 0, threshold: 20_000 },
  { name: '中成药满 800 减 60', off: 6000, threshold: 80_000 },
  { name: '月末冲量 9 折券', rate: 9, off: 0, threshold: 100_000, receivable: midnight(-3) },
  { name: '已领完的满 100 减 5', off: 500, threshold: 10_000, left: 0 },
  { name: '领取后七天可用券', off: 800, threshold: 20_000, validDays: 7 },
  { name: '上月满减券', off: 2000, threshold: 40_000, receivable: midnight(70), usableUntil: midnight(5) },
]

starts(coupons, ({ goods }) => {
  const random = new Random(14)
  const range = [...goods.values()].filter(entry => !isSpecialDrug(entry))
  return kinds().map((kind, index): Coupon => {
    // Settled before the rest because `usableUntil` counts from it: the kind that opens in three
    // days lasts until 63 days from now, unless the kind names its own end.
    const receivable = kind.receivable ?? midnight(10)
    return {
      couponId: `c${101 + index}`,
      channel: 'GOODS',
      receivable,
      usableFrom: receivable,
      usableUntil: receivable + 60 * DAY,
      left: random.between(50, 500),
      perCustomer: random.between(1, 3),
      productIds: kind.channel === 'EXCHANGE' ? [] : random.some(range, 60).map(entry => entry.productId),
      ...kind,
    }
  })
})

/** Customers hold one to three different coupons; salesmen hold several pieces of each to give away. */
starts(heldCoupons, (world) => {
  const random = new Random(16)
  // Three kinds drop out: `c106` opens in three days, `c107` has none left and `c109` ended five
  // days ago.
  const usable = world.of(coupons).filter(coupon => coupon.receivable < now && coupon.usableUntil > now && coupon.left)
  const hold = (holderId: string, pieces: () => number) => random.some(usable, random.between(1, 3)).flatMap(({ couponId }) =>
    Array.from({ length: pieces() }, (_, index): HeldCoupon =>
      ({ receiveRecordId: `${holderId}-${couponId}-${index + 1}`, couponId, holderId, received: midnight(random.between(1, 6)) })))
  // Customers draw first, so changing how many pieces salesmen get leaves the customers' coupons
  // as they were.
  return [
    ...[...world.customers.values()].flatMap(({ buyersId }) => hold(buyersId, () => 1)),
    ...world.salesmen.flatMap(({ salesmanId }) => hold(salesmanId, () => random.between(1, 8))),
  ]
})
