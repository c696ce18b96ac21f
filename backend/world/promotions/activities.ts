/*
 * Collects the running promotions that hold a product and writes each as a tag for display. Price
 * activities are paired with their deal, which supplies the purchase limit and the pieces left;
 * for other promotions these fields stay undefined.
 */
import type { ActivityTag } from '../../../src/records/goods/goods.ts'
import type { Promotion } from './promotions.ts'
import type { World } from '../world.ts'
import { dealsOn } from './deals.ts'
import { coversGoods, isPriceActivity, isRunning, isSetMeal, promotions } from './promotions.ts'
import { timeText } from '../time.ts'

/**
 * Set meals list their parts under goods, so they are searched here; coversGoods handles only the
 * other kinds.
 */
const holds = (promotion: Promotion, productId: string) =>
  isSetMeal(promotion) ? promotion.goods.some(part => part.productId === productId) : coversGoods(promotion, productId)

/** The text of a promotion without its markup. */
export const plainText = ({ about }: Promotion) => about.replace(/<[^>]+>/g, '')

/** The promotions that a product takes part in; the served customer may be excluded from some. */
export function activityTags(world: World, productId: string): ActivityTag[] {
  // No customer is passed, so nobody is excluded and the figures are the same for everyone.
  const deals = dealsOn(world, productId)
  return world.of(promotions).filter(promotion => isRunning(promotion) && holds(promotion, productId)).map((promotion) => {
    const { activityId, activityType, activityNm, tag, ends } = promotion
    // A deal carries the promotion object itself, so identity is enough to match them.
    const deal = deals.find(({ activity }) => activity === promotion)
    const group = isPriceActivity(promotion) ? promotion.group : undefined
    return {
      activityId,
      activityType,
      activityName: activityNm,
      activityDescribe: plainText(promotion),
      tag,
      endTime: timeText(ends),
      limitQuantity: deal?.limit?.quantity ?? deal?.perCustomer,
      residueActivityNum: deal?.left,
      groupActivityDes: group && plainText(promotion),
      settlementMethod: group?.atOnce ? 'SETTLEMENT' : undefined,
    }
  })
}
