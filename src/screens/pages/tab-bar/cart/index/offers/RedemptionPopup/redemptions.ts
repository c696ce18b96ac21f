/*
 * Gathers the offers of an add-on activity into combinations of one rule and level, and answers
 * which of them is held, what it costs and which cart line has it. The key built from rule and
 * level ties offers, amounts and the held choice together.
 */
import type { ShoppingCart } from '@/records/cart/cart'
import type { RedemptionAmount, RedemptionAmounts, RedemptionOffer } from '@/records/cart/cart-discount'
import { addCalc, rideCalc, round } from '@/core/util/decimal'

/** Goods that are redeemed together. */
export interface Combination {
  /** Rule and level. */
  key: string
  /**
   * Speaks for the whole combination where stock, selection and rule are concerned.
   */
  first: RedemptionOffer
  goods: RedemptionOffer[]
  amount?: RedemptionAmount
  /**
   * A single offer with "N" makes this false; a missing value does not.
   */
  isPermitted: boolean
  isSoldOut: boolean
  /** Nothing before it belongs to the same condition. */
  beginsRule: boolean
}

const keyOf = ({ additionalActivityRuleId, groupLevel }: RedemptionOffer) => `${additionalActivityRuleId}_${groupLevel}`

export function combinationsOf(offered?: RedemptionOffer[] | null, amounts?: RedemptionAmounts | null): Combination[] {
  const offers = offered ?? []
  // A Set keeps the order of first appearance, so the combinations follow the offers.
  const keys = [...new Set(offers.map(keyOf))]
  // For the first combination the key before it is undefined, which matches no offer, so that one
  // begins its rule.
  const firstOf = (key?: string) => offers.find(offer => keyOf(offer) === key)
  return keys.map((key, place): Combination => {
    const first = firstOf(key)!
    const goods = offers.filter(offer => keyOf(offer) === key)
    return {
      key,
      first,
      goods,
      amount: amounts?.[key],
      isPermitted: goods.every(({ isPermission }) => isPermission !== 'N'),
      isSoldOut: first.residueGroupLevelStock === 0,
      beginsRule: firstOf(keys[place - 1])?.additionalActivityRuleId !== first.additionalActivityRuleId,
    }
  })
}

/** The combination that the cart holds. */
export const heldKey = (combinations: Combination[]) => combinations.findLast(({ first }) => first.isSelect === 'Y')?.key

/**
 * Rounds once, after all goods have been added up.
 */
export const totalOf = ({ goods }: Pick<Combination, 'goods'>) =>
  round(goods.reduce((sum, { originalUnitPrice, redemptionNum }) => addCalc(sum, rideCalc(originalUnitPrice, redemptionNum)), 0))

/** The line that holds what has been redeemed with an activity. */
export const redemptionLine = ({ itemList }: ShoppingCart, activityId: string) =>
  itemList.findLast(line => line.shoppingCartItemType === 'ADDITIONAL' && line.activityId === activityId)
