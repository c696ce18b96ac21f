import type { ActivityTag } from '@/records/goods'

/** The kinds of promotions by their codes. */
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

/** Which of a goods' prices counts when it is bought: that of its promotion as long as some is left. */
export function priceField(tags: Pick<ActivityTag, 'activityType' | 'residueActivityNum'>[] = []): 'price' | 'salePrice' {
  const left = tags.findLast(({ activityType }) => pricedKinds.includes(activityType))?.residueActivityNum
  return Number(left) > 0 ? 'price' : 'salePrice'
}
