/*
 * Puts the promotions of a product into words. Running ones are named from their activity types by
 * way of `promotionKinds`; past ones are described from the names and price limits in their own
 * record.
 */
import type { ProductVo } from '@/records/goods/goods'
import type { PastPromotion } from '@/records/goods/goods-prices'
import { promotionKinds } from '@/components/goods/promotions'
import { priceText } from '@/core/util/money'

/** The kinds of promotions that the product takes part in now, each once. */
export function runningPromotions({ tagList, discountAmountDesc }: Partial<ProductVo>): string[] {
  // A type that `promotionKinds` does not know gives an empty list, which `flatMap` drops.
  const kinds = (tagList ?? []).flatMap(({ activityType }) => promotionKinds[activityType] ?? [])
  // Set meals must share one name before the `Set` is built, or two kinds of them would show as
  // two promotions.
  const names = kinds.map(kind => kind.includes('套餐') ? '优惠套餐' : kind)
  // A `Set` keeps the order of first appearance, and the coupon is added after it so that it comes
  // last.
  return [...new Set(names), ...discountAmountDesc ? ['优惠券'] : []]
}

/** "2024年01月05日" as "2024-01-05". */
export const startDay = ({ activityStartDate }: Pick<PastPromotion, 'activityStartDate'>): string =>
  activityStartDate?.replace(/[年月]/g, '-').replace(/日$/, '') ?? '-'

/**
 * Promotions of these types are told by their name, since a price range would not describe them.
 */
const unpriced = ['FULL_REDUCE_SEND_ACTIVITY', 'ADDITIONAL_ACTIVITY', 'COUPON_ACTIVITY']

export function promotionText(promotion: PastPromotion): string {
  const { activityType, activityTypeName = '-', activityName = '-', minActivityPrice, maxActivityPrice } = promotion
  // '优惠券活动' becomes '优惠券'.
  const kind = activityTypeName.replace('活动', '')
  if (unpriced.includes(activityType))
    return `${kind}: ${activityName}`
  return minActivityPrice === maxActivityPrice
    ? `${kind}: ${priceText(minActivityPrice)}元`
    : `${kind}: ${priceText(minActivityPrice)}元~${priceText(maxActivityPrice)}元`
}
