import type { Product } from '../../world/goods/goods.ts'
import type { PastPromotion } from '../../world/promotions/past-promotions.ts'
import { pastPromotions } from '../../world/promotions/past-promotions.ts'
import { starts } from '../../world/subject.ts'
import { midnight } from '../../world/time.ts'
import { Random } from '../random.ts'

/** Kind, name and the share of the price that it left. */
const kinds = [
  ['DISCOUNT', '周三秒杀日', 0.84],
  ['FIXED', '基层用药一口价', 0.88],
  ['GROUP_ACTIVITY', '诊所拼团专场', 0.82],
  ['FULL_REDUCE_SEND', '满 500 元减 20 元', 1],
  ['ADDITIONAL_ACTIVITY', '加 1 元换购口罩', 1],
  ['COUPON', '满 300 减 15', 1],
] as const

/** One after the other over half a year; the last one has ended. */
function pastPromotionsOf(product: Product): PastPromotion[] {
  const random = new Random(Number(product.productId.slice(1)) * 7)
  const found: PastPromotion[] = []
  for (let back = random.between(120, 178); back > 20 && product.price; back -= random.between(25, 60)) {
    const [type, name, share] = random.pick(kinds)
    found.push({
      type,
      name,
      price: Math.round(product.price * share),
      starts: midnight(back),
      ends: midnight(back - random.between(2, 12)) - 1,
    })
  }
  return found
}

starts(pastPromotions, () => pastPromotionsOf)
