import type { PastPromotion } from '../world/past-promotions.ts'
import type { Goods } from '../world/goods.ts'
import { midnight } from '../world/time.ts'
import { Random } from './random.ts'

/** Kind, what it is called, the name of the promotion and the share of the price that it leaves. */
const kinds = [
  ['DISCOUNT_ACTIVITY', '限时折扣活动', '周三秒杀日', 0.84],
  ['FIXED_ACTIVITY', '一口价活动', '基层用药一口价', 0.88],
  ['GROUP_ACTIVITY', '拼团活动', '诊所拼团专场', 0.82],
  ['FULL_REDUCE_SEND_ACTIVITY', '满减送活动', '满 500 元减 20 元', 1],
  ['ADDITIONAL_ACTIVITY', '加价购活动', '加 1 元换购口罩', 1],
  ['COUPON_ACTIVITY', '优惠券活动', '满 300 减 15', 1],
] as const

/** One after the other over half a year; the last one has ended. */
export function pastPromotionsOf(goods: Goods): PastPromotion[] {
  const random = new Random(Number(goods.productId.slice(1)) * 7)
  const found: PastPromotion[] = []
  for (let back = random.between(120, 178); back > 20 && goods.price; back -= random.between(25, 60)) {
    const [type, typeName, name, share] = random.pick(kinds)
    found.push({ type, typeName, name, share, starts: midnight(back), ends: midnight(back - random.between(2, 12)) - 1 })
  }
  return found
}
