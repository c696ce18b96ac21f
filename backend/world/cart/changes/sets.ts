/*
 * Puts set meals and redeemed add-on combinations into the cart as lines. Both ways look up the
 * activity, check that the customer may buy each product concerned, and then edit the lines within
 * change, which drops the edit if the result can't be bought. They differ in repetition: adding
 * the same set again raises its quantity, while redeeming again replaces the earlier choice.
 */
import type { ItemAddition } from '../../../../src/records/cart/add-to-cart.ts'
import type { SetMealItemType } from '../../../../src/records/cart/cart.ts'
import type { Basket } from '../carts.ts'
import type { RedemptionLine, SetMealLine } from '../lines.ts'
import { refuse } from '../../../answer.ts'
import { isRunning } from '../../promotions/promotions.ts'
import { newKey } from '../carts.ts'
import { change } from './changes.ts'
import { assertMayBuy } from './gate.ts'
import { findAddOn } from '../bill/redemptions.ts'
import { findSetMeal } from '../bill/set-meals.ts'

/** Puts sets of a set meal into the cart; of a combination the main product and those that were picked. */
export function addSetMeal(basket: Basket, { objId = '', skuIdList = [], quantity = 0 }: Partial<ItemAddition>) {
  const { world, customer } = basket
  const meal = findSetMeal(world, objId)
  if (!meal || !isRunning(meal)) refuse('1', '套餐活动已结束')
  const isFixed = meal.activityType === 'FIXED_PACKAGE'
  // The first product is the main one and is kept whether it was picked or not. A fixed package
  // ignores the picks and takes all its goods.
  const goods = meal.goods
    .map(({ productId }) => world.goods.get(productId)!)
    .filter((entry, index) => isFixed || !index || skuIdList.includes(entry.skuId))
  for (const entry of goods) assertMayBuy(customer, entry)
  const productIds = goods.map(entry => entry.productId)
  const type: SetMealItemType = isFixed ? 'FIX_DISCOUNT_PACKAGE' : 'COLLOCATE_DISCOUNT_PACKAGE'
  change(basket, (lines) => {
    // The ids follow the order of the meal, not that of the picks, so the same choice made in
    // another order still finds its line. Another choice gets a line of its own.
    const held = lines.find((line): line is SetMealLine =>
      line.type === type && line.activityId === objId && line.productIds.join() === productIds.join())
    // Two sets held and three added make five, and a line whose tick was off is ticked again.
    if (held) return [Object.assign(held, { quantity: held.quantity + quantity, selected: true })]
    const line: SetMealLine = { type, itemKey: newKey(basket), activityId: objId, productIds, quantity, selected: true, lots: {} }
    lines.push(line)
    return [line]
  })
}

/** Redeems a combination of an add-on activity in place of the one that the cart holds. */
export function redeem(
  basket: Basket,
  { objId = '', additionalActivityRuleId: ruleId = '', groupLevel: level = 0, quantity = 0 }: Partial<ItemAddition>,
) {
  const { world, customer } = basket
  // A missing activity, rule or level all end in the same refusal.
  const combination = findAddOn(world, objId)?.rules.find(rule => rule.ruleId === ruleId)?.combinations.find(entry => entry.level === level)
    ?? refuse('1', '换购活动已结束')
  for (const { productId } of combination.goods) assertMayBuy(customer, world.goods.get(productId)!)
  change(basket, (lines) => {
    // The cart holds one redemption for an activity, whichever rule or level it came from.
    const place = lines.findIndex(line => line.type === 'ADDITIONAL' && line.activityId === objId)
    const line: RedemptionLine = {
      type: 'ADDITIONAL',
      itemKey: newKey(basket),
      activityId: objId,
      ruleId,
      level,
      quantity,
      selected: true,
      lots: {},
    }
    // Without an earlier redemption the line is appended and nothing removed; one found at place 2
    // is swapped there, so the order of the cart stays. The new line has a new key and its own
    // quantity.
    lines.splice(place < 0 ? lines.length : place, place < 0 ? 0 : 1, line)
    return [line]
  })
}
