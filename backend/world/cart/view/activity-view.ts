/*
 * Turns a billed cart entry into the fields that describe its promotion: tags, the limits of its
 * deal, stock in sets and how far a condition is met. Both exported functions start from the same
 * choice, the promotion the entry takes part in or else the activity of its deal, and return
 * nothing when it has neither. Prices, limits and reductions are read from the bill and its
 * entries, so the bill has to be worked out first.
 */
import type { ShoppingCartItem } from '../../../../src/records/cart/cart.ts'
import type { DiscountTag, DiscountType } from '../../../../src/records/cart/cart-discount.ts'
import type { PriceActivity } from '../../promotions/promotions.ts'
import type { Bill } from '../bill/bill.ts'
import type { Entry } from '../bill/entries.ts'
import { plainText } from '../../promotions/activities.ts'
import { plainYuan } from '../../promotions/coupon-texts.ts'
import { yuan } from '../../money.ts'
import { shareText } from '../../promotions/deals.ts'
import { isPriceActivity, isSetMeal } from '../../promotions/promotions.ts'
import { availableStock } from '../../goods/stock.ts'
import { timeText } from '../../time.ts'
import { countedFor } from '../bill/redemptions.ts'

/**
 * The Record type demands a key for each price activity type, so a new one fails to compile until
 * it is mapped here.
 */
const tagTypes: Record<PriceActivity['activityType'], DiscountType> = {
  DISCOUNT: 'DISCOUNT_ACTIVITY',
  FIXED: 'FIXED_ACTIVITY',
  GROUP_ACTIVITY: 'GROUP_ACTIVITY',
}

/** What the line takes part in or, when that is nothing, could. */
const shownPromotion = ({ promotion, deal }: Entry) => promotion ?? deal?.activity

export function tagsOf(entry: Entry): DiscountTag[] {
  const { deal, parts } = entry
  const promotion = shownPromotion(entry)
  if (!promotion || isSetMeal(promotion)) return []
  // Other activities get a bare tag. Below this line the promotion is a price activity, and the
  // deal! assertions rely on such an entry having a deal.
  if (!isPriceActivity(promotion)) return [{ discountType: promotion.activityType, tag: promotion.tag, discountList: [] }]
  // The first part is the line's own goods. With 10 pieces of which 6 are special,
  // salePriceQuantity is 4; with no special pieces it is 0, not 10.
  const { pieces, price } = parts[0]!
  return [{
    discountType: tagTypes[promotion.activityType],
    tag: promotion.tag,
    discountList: [{
      activityPrice: yuan(deal!.price),
      salePriceQuantity: price.special ? pieces - price.special : 0,
      residueQuantity: deal!.own,
      skuLimitQuantity: deal!.own,
      residueActivityNum: deal!.left,
    }],
    minOrderQuantity: deal!.from,
    limitQuantity: deal!.limit?.quantity,
    activityQuantity: deal!.quota,
  }]
}

/** How far the condition of an add-on or full-reduction activity is met. */
function collection({ entries, reductions }: Bill, { promotion }: Entry): Partial<ShoppingCartItem> {
  // There is none for what cannot be bought.
  const reduction = reductions.find(({ activity }) => activity === promotion)
  if (reduction) {
    const { step, next, missing } = reduction
    // Aims at the next step while there is one, otherwise at the step already reached. The
    // assertion relies on a reduction having at least one of the two.
    const aim = next ?? step!
    return {
      collectOrderRule: `满${plainYuan(aim.full)}元减${plainYuan(aim.off)}元`,
      collectOrderAmount: next ? `还差${plainYuan(missing)}元` : '已达成',
    }
  }
  // The promotion is the one really joined, not the one an entry merely could join, so a mere
  // candidate gets no progress text.
  if (promotion?.activityType !== 'ADDITIONAL_ACTIVITY') return {}
  // Redeemed lines carry the same promotion and must not count towards their own condition.
  const counting = entries.filter(entry => entry.promotion === promotion && entry.selected && entry.line.type === 'GOODS')
  const rule = promotion.rules[0]!
  // Only the first rule is told. If it wants 5 pieces and 3 count, 2 are missing; with 7 the
  // result is -2, which reads as met.
  const missing = rule.full - countedFor(rule, counting)
  const text = (amount: number) => rule.counts === 'PRODUCT' ? `${amount}件` : `${plainYuan(amount)}元`
  return { collectOrderRule: `满${text(rule.full)}可换购`, collectOrderAmount: missing > 0 ? `还差${text(missing)}` : '已达成' }
}

/** How many sets the stock allows; zero-stock goods set no limit. */
const setsInStock = ({ parts, quantity }: Entry) =>
  Math.min(
    9999,
    ...parts
      .filter(({ product }) => !product.isZeroStock)
      .map(({ product, lot, pieces }) => Math.floor(availableStock(product, lot) / (pieces / quantity))),
  )

/** What a line tells about its activity or set meal. */
export function activityFields(bill: Bill, entry: Entry): Partial<ShoppingCartItem> {
  const { deal, line, most } = entry
  const promotion = shownPromotion(entry)
  if (!promotion) return {}
  const { activityId, activityNm, activityType, ends } = promotion
  const fields: Partial<ShoppingCartItem> = {
    activityId,
    activityNm,
    activityType,
    ...collection(bill, entry),
    ...deal && { minOrderQuantity: deal.from, minBuyMultiple: deal.step },
  }
  // An entry may take part in one promotion while its deal belongs to another activity. The deal's
  // limits and end time are then left out, though its minimum and step stay in the fields above.
  if (deal?.activity === promotion) {
    return {
      ...fields,
      activityEndTime: timeText(ends),
      groupActivityDes: deal.activity.group && plainText(promotion),
      isActivityBatch: deal.lot ? 'Y' : 'N',
      limitData: shareText(deal, entry.parts[0]!.product),
      limitQuantity: deal.limit?.quantity,
      isLimitQuantity: deal.limit ? deal.limit.daily ? 'DAY' : 'Y' : 'N',
    }
  }
  if (isSetMeal(promotion)) {
    const { limit } = promotion
    // The stock is given in sets: if 2 sets hold 6 pieces of a product, one set needs 3, so a
    // stock of 10 allows 3 sets. The scarcest part decides, with 9999 as the ceiling.
    return {
      ...fields,
      activityType: 'DISCOUNT_PACKAGE',
      limitQuantity: limit?.quantity,
      isLimitQuantity: limit ? limit.daily ? 'DAY' : 'Y' : 'N',
      stockQuantity: setsInStock(entry),
    }
  }
  return line.type === 'ADDITIONAL' ? { ...fields, maxRedemptionNum: most, groupLevel: line.level, isCannotUpdateNumber: 'N' } : fields
}
