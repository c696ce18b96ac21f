/*
 * Works out what coupons mean for a cart: records of offered coupons, a ranking of goods coupons,
 * hints on lines and the rows each hinted coupon covers. The ranking comes first and is handed to
 * couponFields for each line, which puts a showCouponId on the row. couponCues then reads those
 * finished rows, so it needs items built from the same ranking.
 */
import type { ShoppingCartItem } from '../../../../src/records/cart/cart.ts'
import type { CouponProductCue, CouponReceiveRecord } from '../../../../src/records/goods/coupon.ts'
import type { Coupon } from '../../promotions/coupons.ts'
import type { Fen } from '../../money.ts'
import type { Bill } from '../bill/bill.ts'
import type { Basket } from '../carts.ts'
import type { CouponOffer } from '../bill/coupon-choice.ts'
import type { Entry } from '../bill/entries.ts'
import { channelText, conditionText, plainYuan } from '../../promotions/coupon-texts.ts'
import { coupons, heldBy, isGoodFor, isUsed, lifeOf } from '../../promotions/coupons.ts'
import { sum, yuan } from '../../money.ts'
import { timeText } from '../../time.ts'
import { coveredBy, takesCoupon } from '../bill/coupon-choice.ts'

/**
 * The amounts are optional, so a coupon can be recorded without a cart to measure it against; it
 * then counts as not in use.
 */
type HeldOffer = Pick<CouponOffer, 'held' | 'coupon'> & Partial<CouponOffer>

export function couponRecord({ held, coupon, missing, value }: HeldOffer): CouponReceiveRecord {
  const { from, until } = lifeOf(coupon, held)
  // A missing amount of 0 leaves differenceAmount out, and a value of 0 gives isUse N, just as
  // when they are absent.
  return {
    receiveRecordId: held.receiveRecordId,
    couponId: coupon.couponId,
    couponNm: coupon.name,
    couponTypeNm: coupon.rate ? '折扣' : '满减',
    discount: coupon.rate ? String(coupon.rate) : plainYuan(coupon.off),
    discountDesc: conditionText(coupon),
    illustrate: channelText(coupon),
    useStartTime: timeText(from),
    useEndTime: timeText(until),
    differenceAmount: missing ? yuan(missing) : undefined,
    isUse: value ? 'Y' : 'N',
    channelType: coupon.channel,
  }
}

/** A goods coupon that the customer holds or can still receive, with what the cart holds for it before any coupon. */
export interface NearCoupon {
  coupon: Coupon
  isHeld: boolean
  subtotal: Fen
  /**
   * Never below 0; 0 means that the threshold is reached.
   */
  missing: Fen
}

/** The nearest first. */
export function nearCoupons({ world, customer }: Basket, { reduced }: Bill): NearCoupon[] {
  // Taken once, so that all coupons are judged against the same instant.
  const now = Date.now()
  const held = heldBy(world, customer.buyersId).filter(held => !isUsed(world, held))
  const offered = world.of(coupons).filter(coupon => coupon.channel === 'GOODS' && coupon.receivable <= now && coupon.usableUntil > now)
  // Held coupons sort ahead of the others whatever they lack: a held one missing 3000 fen comes
  // before an unheld one missing 500.
  return offered.flatMap((coupon): NearCoupon[] => {
    // A held record counts only while its own life lasts. Once it has lapsed, the coupon is
    // treated as not held and stays only if some are left to receive.
    const isHeld = held.some(held => held.couponId === coupon.couponId && lifeOf(coupon, held).until > now)
    if (!isHeld && !coupon.left) return []
    // Only keys of reduced are passed on, which the assertion in reduced.get(entry)! relies on.
    const subtotal = sum(coveredBy(coupon, [...reduced.keys()]), entry => reduced.get(entry)!)
    // With a threshold of 10000 fen and 7250 in the cart, 2750 are missing; with 12000 the
    // difference is negative and becomes 0.
    return [{ coupon, isHeld, subtotal, missing: Math.max(0, coupon.threshold - subtotal) }]
  }).sort((one, other) => Number(other.isHeld) - Number(one.isHeld) || one.missing - other.missing)
}

/** What coupons tell about a line. */
export function couponFields(near: NearCoupon[], entry: Entry): Partial<ShoppingCartItem> {
  if (!takesCoupon(entry)) return { isNotUseCoupon: 'Y' }
  const suitable = near.filter(({ coupon }) => isGoodFor(coupon, entry.parts[0]!.product.productId))
  // Filtering keeps the order of the ranking, so the first suitable coupon is the best one.
  const best = suitable[0]
  if (!best) return { isNotUseCoupon: 'N' }
  const { couponId, name } = best.coupon
  return {
    isNotUseCoupon: 'N',
    collectCouponRule: conditionText(best.coupon),
    collectCouponAmount: best.missing ? `还差${yuan(best.missing)}元` : '已达成',
    collectCouponLink: `/pagesCart/superAggregate/couponToShopList?discountRuleId=${couponId}&couponNm=${encodeURIComponent(name)}`,
    isReceiveCoupon: best.isHeld ? 'Y' : 'N',
    showCouponId: couponId,
    suitCouponList: suitable.map(({ coupon, subtotal, missing }) =>
      ({ couponId: coupon.couponId, couponNm: coupon.name, subtotal: yuan(subtotal), differenceAmount: missing ? yuan(missing) : '' })),
  }
}

/** The lines that each shown coupon is good for. */
export function couponCues(near: NearCoupon[], { entries }: Bill, items: ShoppingCartItem[]): CouponProductCue[] {
  const shown = new Set(items.map(item => item.showCouponId))
  return near.filter(({ coupon }) => shown.has(coupon.couponId)).map(({ coupon }) => {
    // Rows no longer refer to their entries, so the two are matched by itemKey.
    const covered = new Set(coveredBy(coupon, entries).map(entry => entry.line.itemKey))
    const cartItemList = items
      .filter(item => covered.has(item.itemKey))
      .map(({ productPicMap, drugNm, originalUnitPrice, quantity, productId, batch }) =>
        ({ productPicMap, drugNm, originalUnitPrice, quantity, productId, batch }))
    return { showCouponId: coupon.couponId, cartItemList, productIds: cartItemList.map(item => item.productId) }
  })
}
