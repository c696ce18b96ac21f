/*
 * Lists the promotions a product has been in, joining those that ended before the world began with
 * those that have started since, and writes them as price records. The history runs from old to
 * new and the records reverse it. Each type leaves with exactly one _ACTIVITY ending: DISCOUNT
 * becomes DISCOUNT_ACTIVITY, GROUP_ACTIVITY stays as it is.
 */
import type { PastPromotion as PastPromotionRecord } from '../../../src/records/goods/goods-prices.ts'
import type { Product } from '../goods/goods.ts'
import type { Fen } from '../money.ts'
import type { Promotion } from './promotions.ts'
import type { World } from '../world.ts'
import { yuan } from '../money.ts'
import { coversGoods, isPriceActivity, isSetMeal, promotions } from './promotions.ts'
import { subject } from '../subject.ts'
import { dateText } from '../time.ts'

/** A promotion that a product took part in. */
export interface PastPromotion {
  /**
   * Set meals are left out because promotionHistory drops them. COUPON is no type of a Promotion,
   * so such entries can only come from pastPromotions.
   */
  type: Exclude<Promotion['activityType'], 'FIXED_PACKAGE' | 'COLLOCATION_PACKAGE'> | 'COUPON'
  name: string
  /** What a piece cost in it. */
  price: Fen
  starts: number
  ends: number
}

const typeNames: Record<PastPromotion['type'], string> = {
  DISCOUNT: '限时折扣活动',
  FIXED: '一口价活动',
  GROUP_ACTIVITY: '拼团活动',
  FULL_REDUCE_SEND: '满减送活动',
  ADDITIONAL_ACTIVITY: '加价购活动',
  COUPON: '优惠券活动',
}

/** Those of a product that had ended when the world began. */
export const pastPromotions = subject<(product: Product) => PastPromotion[]>()

/** In the order in which they began, those that still run last. */
export function promotionHistory(world: World, product: Product): PastPromotion[] {
  // Set meals go first, since coversGoods cannot take them. The end is not tested, so promotions
  // that are over remain in the history. Nothing is sorted here: the order rests on that of the
  // two lists.
  const begun = world.of(promotions)
    .filter(promotion => !isSetMeal(promotion))
    .filter(promotion => promotion.starts <= Date.now() && coversGoods(promotion, product.productId))
  return [...world.of(pastPromotions)(product), ...begun.map((promotion): PastPromotion => {
    const { activityType, activityNm, starts, ends } = promotion
    // The offer is sure to be found, because coversGoods has already tested for it. Promotions
    // without offers show the product's ordinary price.
    return {
      type: activityType,
      name: activityNm,
      starts,
      ends,
      price: isPriceActivity(promotion) ? promotion.offers.get(product.productId)!.price : product.price,
    }
  })]
}

/** "2025年03月09日" */
function chineseDate(time: number) {
  // Relies on dateText giving year, month and day joined by hyphens.
  const [year, month, day] = dateText(time).split('-')
  return `${year}年${month}月${day}日`
}

/** Newest first. */
export const promotionRecords = (world: World, product: Product): PastPromotionRecord[] =>
  promotionHistory(world, product).reverse().map(({ type, name, price, starts }) => ({
    activityStartDate: chineseDate(starts),
    activityType: type.replace(/(_ACTIVITY)?$/, '_ACTIVITY'),
    activityTypeName: typeNames[type],
    activityName: name,
    minActivityPrice: yuan(price),
    maxActivityPrice: yuan(price),
  }))
