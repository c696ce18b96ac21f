import type { FullReduction, ReductionStep } from '../../promotions/promotions.ts'
import type { Basket } from '../carts.ts'
import type { Entry } from './entries.ts'
import type { Fen } from '../../money.ts'
import { mayBuy } from '../../goods/goods.ts'
import { availableStock, sellsBeyondStock } from '../../goods/stock.ts'
import { sum } from '../../money.ts'
import { totalOf } from './entries.ts'
import { shares } from './prices.ts'

export interface Reduction {
  activity: FullReduction
  /** The step that is reached, if any, and the one after it. */
  step?: ReductionStep
  next?: ReductionStep
  /** What is missing to the next step. */
  missing: Fen
  /** What the step gives, as far as it can be had: no order fails for a gift. */
  gifts: ReductionStep['gifts']
}

/** Tells whether a gift can still be had beside the goods that are bought, and beside those asked for before. */
function giftsLeft({ world, customer }: Basket, bought: Entry[]): (gift: ReductionStep['gifts'][number]) => boolean {
  const taken = new Map<string, number>()
  const take = (productId: string, pieces: number) => taken.set(productId, (taken.get(productId) ?? 0) + pieces)
  for (const { product, pieces } of bought.flatMap(entry => entry.parts)) take(product.productId, pieces)
  return ({ productId, quantity }) => {
    const product = world.goods.get(productId)!
    take(productId, quantity)
    return product.isExist && product.isOnSale && mayBuy(customer, product)
      && (sellsBeyondStock(product, customer) || taken.get(productId)! <= availableStock(product))
  }
}

/**
 * The full reductions that the lines take part in; only selected lines count. What they take off is divided among the lines
 * in `nets`.
 */
export function reduce(basket: Basket, entries: Entry[], nets: Map<Entry, Fen>): Reduction[] {
  const isLeft = giftsLeft(basket, [...nets.keys()])
  const activities = new Set(entries.flatMap(({ promotion }) => promotion?.activityType === 'FULL_REDUCE_SEND' ? promotion : []))
  return [...activities].map((activity) => {
    const counting = entries.filter(entry => entry.promotion === activity && entry.selected)
    const amount = sum(counting, totalOf)
    const step = activity.steps.findLast(step => step.full <= amount)
    const next = activity.steps.find(step => step.full > amount)
    takeOff(counting, nets, step?.off ?? 0)
    return { activity, step, next, missing: next ? next.full - amount : 0, gifts: (step?.gifts ?? []).filter(isLeft) }
  })
}

/** Parts an amount among entries by what each still costs. */
export function takeOff(entries: Entry[], nets: Map<Entry, Fen>, amount: Fen) {
  const parts = shares(amount, entries.map(entry => nets.get(entry)!))
  entries.forEach((entry, index) => nets.set(entry, nets.get(entry)! - parts[index]!))
}
