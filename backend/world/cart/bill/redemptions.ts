/*
 * Turns redemption lines into bill entries, using the goods entries that were priced before them.
 * The goods that take part in the add-on activity decide how often a combination may be had, and
 * the line's wish is cut to that. The stored line is not changed here.
 */
import type { AddOn, AddOnRule, Combination } from '../../promotions/promotions.ts'
import type { World } from '../../world.ts'
import type { Basket } from '../carts.ts'
import type { Entry } from './entries.ts'
import type { RedemptionLine } from '../lines.ts'
import { sum } from '../../money.ts'
import { isRunning, promotions } from '../../promotions/promotions.ts'
import { setsSold } from '../../promotions/sold-in-promotions.ts'
import { noLot } from '../lines.ts'
import { plainPrice } from './prices.ts'
import { isAnyGone } from './set-meals.ts'

export const findAddOn = (world: World, id: string): AddOn | undefined =>
  world.of(promotions)
    .find((promotion): promotion is AddOn => promotion.activityType === 'ADDITIONAL_ACTIVITY' && promotion.activityId === id)

/** Names a combination among all. */
export const combinationId = ({ ruleId }: AddOnRule, { level }: Combination) => `${ruleId}_${level}`

/** What the entries bring towards a rule's condition: pieces or fen. */
export const countedFor = ({ counts }: AddOnRule, entries: Entry[]) =>
  sum(entries, ({ parts: [goods] }) => counts === 'PRODUCT' ? goods!.pieces : goods!.price.total)

/** How often a combination can still be had by everybody; nothing: without end. */
export function combinationsLeft(world: World, activity: AddOn, { quota, goods: [first] }: Combination): number | undefined {
  // Never negative, even when more sets were sold than the quota allows. Sets are counted by the
  // first product of the combination.
  return quota === undefined ? undefined : Math.max(0, quota - setsSold(world, activity.activityId, first!))
}

/** Redeemed goods follow the selected lines that qualify for them. */
export function redemptionEntries({ world, customer }: Basket, lines: RedemptionLine[], bought: Entry[]): Entry[] {
  return lines.map((line) => {
    const activity = findAddOn(world, line.activityId)!
    const rule = activity.rules.find(rule => rule.ruleId === line.ruleId)!
    const combination = rule.combinations.find(({ level }) => level === line.level)!
    // Goods that cannot be bought bring nothing, nor do those whose entry belongs to another
    // promotion.
    const takingPart = bought.filter(entry => entry.promotion === activity && !entry.reason)
    // Only whole multiples count: 250.00 with a `full` of 100.00 gives 2, or 1 if the quota has
    // only one left.
    const times = (entries: Entry[]) =>
      Math.min(Math.floor(countedFor(rule, entries) / rule.full), combinationsLeft(world, activity, combination) ?? Infinity)
    const forSelected = times(takingPart.filter(entry => entry.selected))
    // If the selected goods bring nothing, all of them are counted, so that removing a tick
    // unselects the redemption without making it invalid.
    const most = forSelected || times(takingPart)
    // The wish itself stays in the line: 3 cut to 2 becomes 3 again once the goods allow it.
    const quantity = Math.min(line.quantity, most)
    const parts = combination.goods.map(({ productId, quantity: inSet, price }) => {
      const product = world.goods.get(productId)!
      // A line cut to zero still shows the pieces that were wished for.
      const pieces = inSet * (quantity || line.quantity)
      return {
        key: product.skuId,
        type: 'ADDITIONAL' as const,
        product,
        lot: line.lots[productId] ?? noLot,
        pieces,
        ordinary: product.price,
        price: plainPrice(pieces, price),
      }
    })
    // The first reason that applies wins, so an ended activity hides an unmet condition, and that
    // hides sold-out goods.
    const reason = !isRunning(activity)
      ? '换购活动已结束'
      : !most ? '未达到换购条件' : isAnyGone(parts, quantity, customer) ? '换购商品已售罄' : undefined
    return {
      line,
      parts,
      promotion: activity,
      selected: forSelected > 0,
      quantity,
      most,
      reason,
    }
  })
}
