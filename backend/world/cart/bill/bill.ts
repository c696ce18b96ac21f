/*
 * Reckons a whole cart in a fixed order: totals of the entries, full reductions, goods coupon,
 * platform coupon, and freight on what is left to pay. The steps hand on one map of net amounts,
 * in which each finds what the earlier ones have left. Changing their order would therefore change
 * what coupons are reckoned from.
 */
import type { CalcFreightResult } from '../../../../src/records/cart/freight.ts'
import type { Fen } from '../../money.ts'
import type { Basket } from '../carts.ts'
import type { CouponOffer } from './coupon-choice.ts'
import type { Entry } from './entries.ts'
import type { Reduction } from './reductions.ts'
import { freightRules } from '../../orders/freight-rules.ts'
import { sum } from '../../money.ts'
import { isSetMeal } from '../../promotions/promotions.ts'
import { orderedToday } from '../../goods/sales.ts'
import { applyCoupon } from './coupon-choice.ts'
import { entriesOf, totalOf } from './entries.ts'
import { freightResult } from './freight.ts'
import { reduce } from './reductions.ts'

/**
 * The coupons on offer, and the one in use if there is one.
 */
interface Choice {
  offers: CouponOffer[]
  applied?: CouponOffer
}

/** Everything that a cart comes to. Only valid, selected lines are counted. */
export interface Bill {
  entries: Entry[]
  invalid: Entry[]
  /** What each counted entry costs after full reductions, and after coupons too. */
  reduced: Map<Entry, Fen>
  nets: Map<Entry, Fen>
  reductions: Reduction[]
  goodsCoupon: Choice
  platformCoupon: Choice
  /** At ordinary prices. */
  goods: Fen
  /**
   * What remains of the difference between goods and payable after set meals and coupons: goods
   * 100, set meals 10, coupons 5 and payable 80 leave 5.
   */
  promotion: Fen
  setMeals: Fen
  coupon: Fen
  /** Without freight. */
  payable: Fen
  /**
   * Absent when the customer's organisation has no freight rule.
   */
  freight?: CalcFreightResult
  pieces: number
}

/**
 * Summed over the parts, since one entry can hold several products or pieces at different prices.
 */
const atOrdinaryPrices = ({ parts }: Entry) => sum(parts, part => part.ordinary * part.pieces)

export function billOf(basket: Basket): Bill {
  const all = entriesOf(basket)
  const entries = all.filter(entry => !entry.reason)
  const counted = entries.filter(entry => entry.selected)
  // Keyed by the entry objects themselves, so later steps must pass on these same objects and not
  // copies.
  const nets = new Map(counted.map(entry => [entry, totalOf(entry)]))
  // Gets all valid entries, also those not selected, whereas the nets hold only the counted ones.
  const reductions = reduce(basket, entries, nets)
  // Copied at this point to keep the amounts before coupons; without the copy both maps would show
  // the final ones.
  const reduced = new Map(nets)
  const goodsCoupon = applyCoupon(basket, 'GOODS', counted, nets)
  const platformCoupon = applyCoupon(basket, 'EXCHANGE', counted, nets)

  const goods = sum(counted, atOrdinaryPrices)
  // The saving of set meals is taken from their own totals, before reductions and coupons, which
  // are counted elsewhere.
  const setMeals = sum(counted.filter(({ promotion }) => promotion && isSetMeal(promotion)), entry =>
    atOrdinaryPrices(entry) - totalOf(entry))
  const coupon = (goodsCoupon.applied?.value ?? 0) + (platformCoupon.applied?.value ?? 0)
  const payable = sum([...nets.values()], net => net)
  const pieces = sum(counted, ({ parts }) => sum(parts, part => part.pieces))
  const { world, customer, isFetched } = basket
  const rule = freightRules[customer.orgId]
  return {
    entries,
    invalid: all.filter(entry => entry.reason),
    reduced,
    nets,
    reductions,
    goodsCoupon,
    platformCoupon,
    goods,
    promotion: goods - setMeals - coupon - payable,
    setMeals,
    coupon,
    payable,
    freight: rule && freightResult(rule, {
      amount: payable,
      pieces,
      today: orderedToday(world, customer.buyersId),
      isFetched,
    }),
    pieces,
  }
}
