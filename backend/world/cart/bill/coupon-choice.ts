import type { Coupon, HeldCoupon } from '../../promotions/coupons.ts'
import type { Fen } from '../../money.ts'
import type { Basket } from '../carts.ts'
import type { Entry } from './entries.ts'
import { couponValue, findCoupon, heldBy, isGoodFor, isUsed, lifeOf } from '../../promotions/coupons.ts'
import { isSpecialDrug } from '../../goods/goods.ts'
import { sum } from '../../money.ts'
import { takeOff } from './reductions.ts'

/** A held coupon and what it would do for the cart. */
export interface CouponOffer {
  held: HeldCoupon
  coupon: Coupon
  /** What the goods that the coupon applies to cost together, and what is missing to its threshold. */
  amount: Fen
  missing: Fen
  value: Fen
}

/** Chosen prices, set meals, redeemed goods and special drugs take no coupon. */
export const takesCoupon = ({ line, parts: [goods] }: Entry) => line.type === 'GOODS' && !line.agreed && !isSpecialDrug(goods!.product)

export const coveredBy = (coupon: Coupon, entries: Entry[]) =>
  entries.filter(entry => takesCoupon(entry) && isGoodFor(coupon, entry.parts[0]!.product.productId))

/** The coupons of a channel that the customer holds and may use now. */
function offersIn({ world, customer }: Basket, channel: Coupon['channel'], entries: Entry[], nets: Map<Entry, Fen>): CouponOffer[] {
  return heldBy(world, customer.buyersId).flatMap((held) => {
    const coupon = findCoupon(world, held.couponId)
    const { from, until } = lifeOf(coupon, held)
    if (coupon.channel !== channel || isUsed(world, held) || from > Date.now() || until < Date.now()) return []
    const amount = sum(coveredBy(coupon, entries), entry => nets.get(entry)!)
    return [{ held, coupon, amount, missing: Math.max(0, coupon.threshold - amount), value: couponValue(coupon, amount) }]
  })
}

/** The chosen coupon or, as long as nobody has chosen, the best; what it takes off is parted among its goods. */
export function applyCoupon(basket: Basket, channel: Coupon['channel'], entries: Entry[], nets: Map<Entry, Fen>) {
  const offers = offersIn(basket, channel, entries, nets)
  const choice = channel === 'GOODS' ? basket.cart.goodsCoupon : basket.cart.platformCoupon
  const usable = offers.filter(offer => offer.value > 0)
  const applied = choice === undefined
    ? usable.toSorted((one, other) => other.value - one.value)[0]
    : usable.find(offer => offer.held.receiveRecordId === choice)
  if (applied) takeOff(coveredBy(applied.coupon, entries), nets, applied.value)
  return { offers, applied }
}
