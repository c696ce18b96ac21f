/*
 * Compares two bills of one cart and words up to two notices: that redemptions shrank together
 * with the goods behind them, and that an add-on condition is newly met. The earlier bill has to
 * be worked out before the cart is changed, or there is no difference to see.
 */
import type { ShoppingCart } from '../../../../src/records/cart/cart.ts'
import type { Bill } from '../bill/bill.ts'
import { sum } from '../../money.ts'
import { countedFor } from '../bill/redemptions.ts'

const redeemed = ({ entries }: Bill) =>
  sum(entries.filter(entry => entry.line.type === 'ADDITIONAL' && entry.selected), entry => entry.quantity)

/** Pieces that count towards redemptions. */
const qualifying = ({ entries }: Bill) =>
  sum(entries.filter(({ line, promotion, selected }) =>
    line.type === 'GOODS' && promotion?.activityType === 'ADDITIONAL_ACTIVITY' && selected), entry => entry.quantity)

/** The add-on activities of which something could be redeemed, though nothing is. */
function openOffers({ entries }: Bill): string[] {
  // A redeemed line counts as taken even when it is not selected.
  const taken = new Set(entries.filter(entry => entry.line.type === 'ADDITIONAL').map(entry => entry.promotion))
  return [...new Set(entries.map(entry => entry.promotion))].flatMap((activity) => {
    if (activity?.activityType !== 'ADDITIONAL_ACTIVITY' || taken.has(activity)) return []
    // Needs no filter on line type: activities with a redeemed line were skipped just above.
    const bought = entries.filter(entry => entry.promotion === activity && entry.selected)
    return activity.rules.some(rule => countedFor(rule, bought) >= rule.full) ? activity.activityNm : []
  })
}

/** What a change of quantities has brought about beside the quantities. */
export function noticesOf(before: Bill, after: Bill): Pick<ShoppingCart, 'tips' | 'additionalDesc'> {
  // Activities already open before are left out, so an offer is announced only when the change
  // opened it.
  const known = openOffers(before)
  const offers = openOffers(after).filter(name => !known.includes(name))
  return {
    tips: qualifying(after) < qualifying(before) && redeemed(after) < redeemed(before) ? '活动商品减少，换购商品已相应调整' : undefined,
    additionalDesc: offers.length ? `已满足【${offers.join('、')}】的条件，可去换购` : undefined,
  }
}
