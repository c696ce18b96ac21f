/*
 * Finds the goods for the page of a coupon, a piece of news or an activity. belongs() turns the
 * condition into a test on product ids, and promotionGoods applies that test to what the general
 * goods search returns.
 */
import type { GoodsCondition } from '../../../src/records/goods/goods-condition.ts'
import type { Product } from '../goods/goods.ts'
import type { World } from '../world.ts'
import { findCoupon, isGoodFor } from './coupons.ts'
import { findGoods } from '../goods/goods-search.ts'
import { information } from '../people/information.ts'
import { coversGoods, isRunning, isSetMeal, promotions } from './promotions.ts'

export type PromotionGoodsCondition = GoodsCondition & { activityId?: string, activityType?: string, couponId?: string }

/** Whether a product belongs to what its zone is about: a coupon, a piece of news, one activity or, without an id, any. */
function belongs(world: World, { activityId, activityType, couponId }: PromotionGoodsCondition): (productId: string) => boolean {
  // A coupon takes precedence: when its id is given, the activity fields are ignored.
  if (couponId) return productId => isGoodFor(findCoupon(world, couponId), productId)
  if (activityType === 'INFORMATION_PRODUCT') {
    const entry = world.of(information).find(entry => entry.informationId === activityId)
    // News that is unknown or names no products yields no goods.
    return productId => entry?.productIds?.includes(productId) ?? false
  }
  // An activity asked for by id is taken whether it is running or not; without an id, only running
  // ones count.
  const activities = world.of(promotions).filter(activity => activityId ? activity.activityId === activityId : isRunning(activity))
  return productId => activities.some(activity => isSetMeal(activity)
    ? activity.goods.some(part => part.productId === productId)
    : coversGoods(activity, productId))
}

export function promotionGoods(world: World, orgId: string, condition: PromotionGoodsCondition): Product[] {
  const isIn = belongs(world, condition)
  // The search gets the whole condition first, and its order is kept. An empty or absent
  // categoryCode lets every category through.
  return findGoods(world, orgId, condition)
    .filter(product => isIn(product.productId) && (!condition.categoryCode || product.category === condition.categoryCode))
}
