/*
 * Turns promotions into the records that customers see: activities in general, the products of a
 * group buy, and the goods that an add-on offers. The group buy records rest on participants(),
 * which joins customers from elsewhere with those who ordered here. Prices are held in fen and
 * converted on the way out.
 */
import type { ActivityState, ActivityVo, AdditionalActivity, GroupBuyProduct } from '../../../src/records/goods/activity.ts'
import type { Customer } from '../customers/customers.ts'
import type { Activity, AddOn, PriceActivity, Promotion } from './promotions.ts'
import type { World } from '../world.ts'
import { activityTags } from './activities.ts'
import { expiryText, goodsPicture, identityOf, isSpecialDrug, nextLot, stockOf } from '../goods/goods.ts'
import { yuan } from '../money.ts'
import { counts } from '../orders/orders.ts'
import { shareText } from './deals.ts'
import { isPriceActivity, isRunning } from './promotions.ts'
import { soldIn } from './sold-in-promotions.ts'
import { timeText } from '../time.ts'

/**
 * An activity past its end gives NO_START as well; isOver tells the two cases apart.
 */
const stateOf = (promotion: Promotion): ActivityState => isRunning(promotion) ? 'UNDERWAY' : 'NO_START'

/**
 * The end itself no longer belongs to the activity, just as in isRunning, so no moment is both
 * running and over.
 */
export const isOver = ({ ends }: Promotion) => ends <= Date.now()

/** Group buys have a list of their own. */
export function activityVo(activity: Activity): ActivityVo[] {
  const { activityId, activityNm, activityType, about, starts, ends } = activity
  // The result is a list so that a group buy can yield nothing.
  if (activityType === 'GROUP_ACTIVITY') return []
  return [{
    activityId,
    activityNm,
    activityType,
    activityState: stateOf(activity),
    startTime: timeText(starts),
    endTime: timeText(ends),
    cont: about,
  }]
}

/** Who takes part in a group buy, here or elsewhere. */
export function participants({ orders }: World, { activityId, group }: PriceActivity): Set<string> {
  const here = [...orders.values()].filter(order => counts(order) && order.lines.some(line => line.activityId === activityId))
  // The set counts customers, not orders: with three joined elsewhere and one new customer who
  // ordered twice, the size is 4.
  return new Set([...group?.joined ?? [], ...here.map(order => order.buyersId)])
}

/**
 * The activity must have a group, as its size is read without a check. A limit on quantity is
 * shown before a share per customer, and "不限购" appears when there is neither. Pieces left never go
 * below zero: a quota of 100 with 120 sold shows 0.
 */
export function groupBuyProducts(world: World, activity: PriceActivity, customer?: Customer): GroupBuyProduct[] {
  // Taken once for the whole activity, because an order for one of its products counts as joining
  // for all of them.
  const joined = participants(world, activity)
  return [...activity.offers].map(([productId, offer]) => {
    const { price, quota, from, step, limit } = offer
    // Each product on offer has to exist in the world's goods, as nothing here handles a missing
    // one.
    const product = world.goods.get(productId)!
    return {
      ...identityOf(product),
      groupActivityRuleId: activity.activityId,
      batch: nextLot(product)?.batch,
      otcType: product.otcType,
      pictUrls: goodsPicture(product),
      isConcludingSpecialDrugs: isSpecialDrug(product) ? 'Y' : 'N',
      expDate: expiryText(product),
      tag: activity.tag,
      limitData: limit ? `${limit.daily ? '每日' : ''}限购${limit.quantity}${product.unit}` : shareText(offer, product) ?? '不限购',
      groupMoney: price / 100,
      groupMoneyStr: `¥${yuan(price)}`,
      salesPrice: yuan(product.price),
      groupSize: activity.group!.size,
      joinGroupSize: joined.size,
      isGroup: customer && joined.has(customer.buyersId) ? 'Y' : 'N',
      minOrderQuantity: from,
      minBuyMultiple: step,
      residueActivityNum: Math.max(0, quota - soldIn(world, activity.activityId, productId)),
      stockQuantity: stockOf(product).salesStockQuantity,
      isZeroStock: product.isZeroStock ? 'Y' : 'N',
      endTimeTimestamp: activity.ends,
      activityState: stateOf(activity),
      tagList: activityTags(world, productId),
    }
  })
}

/**
 * Being a group buy depends on the group data, not on activityType; groupBuyProducts needs that
 * data.
 */
export const isGroupBuy = (promotion: Promotion): promotion is PriceActivity => isPriceActivity(promotion) && Boolean(promotion.group)

/** What can be redeemed once enough is ordered. */
export const additionalActivity = ({ goods }: World, { rules }: AddOn): AdditionalActivity[] =>
  rules.filter(rule => rule.counts === 'AMOUNT').map(rule => ({
    orderFullAmount: yuan(rule.full),
    productVoList: rule.combinations.flatMap(combination => combination.goods).map(({ productId, price }) => {
      // Combinations are flattened, so a product found in two of them appears twice, each time
      // with the price of its combination instead of its ordinary one.
      const found = goods.get(productId)!
      return {
        ...identityOf(found),
        picUrl: goodsPicture(found),
        otcType: found.otcType,
        price: yuan(price),
        priceStr: `¥${yuan(price)}`,
        stockQuantity: stockOf(found).salesStockQuantity,
      }
    }),
  }))
