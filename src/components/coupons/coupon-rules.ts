import type { CouponVo } from '@/records/coupon'
import { $parseFloat } from '@/core/util/amount'
import { getTime } from '@/core/util/dates'

export const isAmountOff = ({ couponType }: Pick<CouponVo, 'couponType'>) => couponType === 'FULL_REDUCTION'

type Terms = Pick<CouponVo, 'couponType' | 'thresholdType' | 'fullAmount' | 'discount'>

/** What has to be bought for the coupon to count. */
export function couponTerms({ couponType, thresholdType, fullAmount, discount }: Terms): string {
  if (!isAmountOff({ couponType }))
    return `特定商品${discount}折`
  return thresholdType === 'NONE' ? '无门槛使用' : `满${$parseFloat(fullAmount)}元使用`
}

/** 2024.5.1 */
export const shortDate = (time?: string) =>
  time ? (['yyyy', 'MM', 'dd'] as const).map(part => getTime(part, time)).join('.') : '-'
