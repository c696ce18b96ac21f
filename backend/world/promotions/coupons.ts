import type { Fen } from '../money.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { refundsUnderway } from '../after-sales/after-sales-cases.ts'
import { counts } from '../orders/orders.ts'
import { subject } from '../subject.ts'
import { DAY } from '../time.ts'

export interface Coupon {
  couponId: string
  name: string
  /** For goods, or of the platform; an order takes one of each. */
  channel: 'GOODS' | 'EXCHANGE'
  /** Amount off or, when there is one, the rate that is left: 9.5 means 5 % off. */
  off: Fen
  rate?: number
  threshold: Fen
  /** From when it can be received, and when it can be used. */
  receivable: number
  usableFrom: number
  usableUntil: number
  /** Days of validity after receiving, in place of those dates. */
  validDays?: number
  /** How many can still be received, and how many by one customer. */
  left: number
  perCustomer?: number
  /** The goods it is for; none: all goods. */
  productIds: string[]
}

/** A coupon in someone's hands: a customer's, or a salesman's who may give it away. */
export interface HeldCoupon {
  receiveRecordId: string
  couponId: string
  holderId: string
  received: number
  /** The order it was used for. */
  orderId?: string
}

export const coupons = subject<Coupon[]>()

export const heldCoupons = subject<HeldCoupon[]>()

export const findCoupon = (world: World, couponId: string): Coupon =>
  world.of(coupons).find(coupon => coupon.couponId === couponId) ?? refuse('1', '优惠券不存在')

/** A coupon is free again when its order has been cancelled and nothing can revive it: a refund may be revoked until it is paid. */
export function isUsed(world: World, { orderId = '' }: HeldCoupon) {
  const order = world.orders.get(orderId)
  return Boolean(order && (counts(order) || refundsUnderway(world, order)))
}

export const heldBy = (world: World, holderId: string) => world.of(heldCoupons).filter(held => held.holderId === holderId)

/** When a held coupon can be used. */
export const lifeOf = ({ usableFrom, usableUntil, validDays }: Coupon, { received }: Pick<HeldCoupon, 'received'>) =>
  validDays ? { from: received, until: received + validDays * DAY } : { from: usableFrom, until: usableUntil }

export const isGoodFor = ({ productIds }: Coupon, productId: string) => !productIds.length || productIds.includes(productId)

/** What a coupon takes off goods that come to so much. */
export function couponValue({ off, rate, threshold }: Pick<Coupon, 'off' | 'rate' | 'threshold'>, amount: Fen): Fen {
  if (!amount || amount < threshold) return 0
  return rate ? Math.round(amount * (10 - rate) / 10) : Math.min(off, amount)
}

/** The part of a price that stays once the coupon's threshold is just met. */
export const shareLeft = (coupon: Coupon) =>
  coupon.threshold ? 1 - couponValue(coupon, coupon.threshold) / coupon.threshold : (coupon.rate ?? 10) / 10

export function receiveCoupon(world: World, buyersId: string, couponId: string) {
  const coupon = findCoupon(world, couponId)
  if (coupon.receivable > Date.now()) refuse('1', '优惠券尚未开始领取')
  if (coupon.left < 1 || coupon.usableUntil < Date.now()) refuse('1', '优惠券已抢完')
  const received = heldBy(world, buyersId).filter(held => held.couponId === couponId).length
  if (coupon.perCustomer && received >= coupon.perCustomer) refuse('1', '已达到领取上限')
  coupon.left--
  const all = world.of(heldCoupons)
  all.push({ receiveRecordId: `h${1001 + all.length}`, couponId, holderId: buyersId, received: Date.now() })
}

/** Hands a salesman's coupons over to a customer, and gives the pieces. */
export function giveCoupons(world: World, salesmanId: string, buyersId: string, couponId: string, count: number): HeldCoupon[] {
  if (!Number.isInteger(count) || count < 1) refuse('1', '赠送数量不正确')
  const given = heldBy(world, salesmanId).filter(held => held.couponId === couponId).slice(0, count)
  if (given.length < count) refuse('1', '持有优惠券数量不足,无法赠送')
  for (const piece of given) Object.assign(piece, { holderId: buyersId, received: Date.now() })
  return given
}
