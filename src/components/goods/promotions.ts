import type { ActivityTag } from '@/records/goods/goods'
import { hasEnded } from '@/core/request/server-clock'

export const promotionKinds: Record<string, string> = {
  FIXED: '一口价',
  COUPON: '优惠劵',
  DISCOUNT: '限时折扣',
  FULL_REDUCE_SEND: '满减送',
  ADDITIONAL_ACTIVITY: '加价购',
  DISCOUNT_PACKAGE: '优惠套餐',
  VALIDITY: '效期',
  DISCOUNT_PACKAGE_ACTIVITY: '优惠套餐',
  GROUP_ACTIVITY: '拼团活动',
  FIXED_PACKAGE: '固定套餐',
  COLLOCATION_PACKAGE: '搭配套餐',
}

const pricedKinds = ['DISCOUNT', 'FIXED', 'GROUP_ACTIVITY']
const setsPrice = ({ activityType }: Pick<ActivityTag, 'activityType'>) => pricedKinds.includes(activityType)

/** The promotion that a product's price is shown with. */
export const pricePromotion = (tags: ActivityTag[] = []) => tags.findLast(setsPrice)

/** When the product's price may change. */
export const priceEnds = (tags: ActivityTag[] = []) => tags.filter(setsPrice).map(({ endTime }) => endTime)

/** The product is in a group buy that is ordered from a cart of its own. */
export const isOrderedAtOnce = (tags: Pick<ActivityTag, 'activityType' | 'settlementMethod' | 'endTime'>[] = []): boolean =>
  tags.some(({ activityType, settlementMethod, endTime }) =>
    activityType === 'GROUP_ACTIVITY' && settlementMethod === 'SETTLEMENT' && !hasEnded(endTime))

/** Whether all goods at the promotion's price are sold, so that the ordinary price holds. */
export function isFixedSaleAll(tags: Pick<ActivityTag, 'activityType' | 'residueActivityNum'>[] = []): boolean {
  const priced = tags.filter(setsPrice)
  return priced.length > 0 && priced.every(({ residueActivityNum }) => residueActivityNum === 0)
}

/** Which of a product's prices counts when it is bought: that of its promotion as long as some is left. */
export function priceField(tags: Pick<ActivityTag, 'activityType' | 'residueActivityNum'>[] = []): 'price' | 'salePrice' {
  const left = tags.findLast(setsPrice)?.residueActivityNum
  return Number(left) > 0 ? 'price' : 'salePrice'
}
