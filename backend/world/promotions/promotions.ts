import type { DiscountPackageType } from '../../../src/records/goods/set-meal.ts'
import type { Lot } from '../cart/lines.ts'
import type { Customer } from '../customers/customers.ts'
import type { Fen } from '../money.ts'
import { subject } from '../subject.ts'

/** How many pieces or sets one customer may buy, with one order or in a day. */
export interface Limit {
  quantity: number
  daily: boolean
}

interface Campaign {
  activityId: string
  activityNm: string
  /** HTML. */
  about: string
  /** Short text on the products' cards. */
  tag: string
  /** Its picture lies over those of the goods, in a corner or whole. */
  badge?: 'CORNER' | 'WHOLE'
  starts: number
  ends: number
  /** Codes of the kinds of customers that may not take part. */
  excludes?: string[]
}

/** What a product costs in an activity. */
export interface Offer {
  price: Fen
  /** Pieces at this price for everybody, and for each customer. What exceeds them costs the ordinary price. */
  quota: number
  perCustomer?: number
  limit?: Limit
  /** The price holds from so many pieces on, which are then sold in steps. */
  from: number
  step: number
  /** It holds for this lot, or this purchase batch, only. */
  lot?: Lot
}

/** A flash sale, a fixed price or a group buy. */
export interface PriceActivity extends Campaign {
  activityType: 'DISCOUNT' | 'FIXED' | 'GROUP_ACTIVITY'
  /** By productId. */
  offers: Map<string, Offer>
  /** Of a group buy: the people it needs, who has joined from elsewhere, and whether it is settled at once, in a cart of its own. */
  group?: { size: number, joined: string[], atOnce: boolean }
  /** Lots that are sold off before they expire. */
  clearance?: boolean
}

export interface ReductionStep {
  full: Fen
  off: Fen
  gifts: { productId: string, quantity: number }[]
}

/** 满减送: money off and gifts for large orders. */
export interface FullReduction extends Campaign {
  activityType: 'FULL_REDUCE_SEND'
  productIds: string[]
  /** The highest one comes last. */
  steps: ReductionStep[]
}

export interface Combination {
  level: number
  name: string
  /** How often it can be had by everybody together; none: without end. */
  quota?: number
  goods: { productId: string, quantity: number, price: Fen }[]
}

/** For each time that the condition is met, one combination can be redeemed. */
export interface AddOnRule {
  ruleId: string
  counts: 'PRODUCT' | 'AMOUNT'
  /** Pieces or fen. */
  full: number
  combinations: Combination[]
}

/** 加价购: goods that can be had cheaper along with others. */
export interface AddOn extends Campaign {
  activityType: 'ADDITIONAL_ACTIVITY'
  productIds: string[]
  rules: AddOnRule[]
}

/** Several products sold together. */
export interface SetMeal extends Campaign {
  activityType: DiscountPackageType
  /** The main product comes first. */
  goods: { productId: string, quantity: number, price: Fen }[]
  quota?: number
  limit?: Limit
}

export type Activity = PriceActivity | FullReduction | AddOn
export type Promotion = Activity | SetMeal

export const promotions = subject<Promotion[]>()

export const isSetMeal = (promotion: Promotion): promotion is SetMeal =>
  promotion.activityType === 'FIXED_PACKAGE' || promotion.activityType === 'COLLOCATION_PACKAGE'

export const isPriceActivity = (promotion: Promotion): promotion is PriceActivity => 'offers' in promotion

export const isRunning = ({ starts, ends }: Campaign) => starts <= Date.now() && Date.now() < ends

export const mayJoin = ({ excludes }: Campaign, customer?: Customer) => !customer || !excludes?.includes(customer.buyerTypeCode)

export const coversGoods = (activity: Activity, productId: string) =>
  isPriceActivity(activity) ? activity.offers.has(productId) : activity.productIds.includes(productId)
