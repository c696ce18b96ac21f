import type { CouponVo } from '@/records/goods/coupon'

type Counts = Pick<CouponVo, 'couponStatus' | 'remainQuantity' | 'userReceivedQuantity' | 'useQuantity' | 'isLimitTimes' | 'limitNumber'>

/** What can be done with an offered coupon: nothing yet, receive it (once more), or use it. */
export type CouponStep = '领券预告' | '继续领取' | '立即使用' | '代客领券'

export function nextStep({
  couponStatus,
  remainQuantity,
  userReceivedQuantity: received = 0,
  useQuantity: used = 0,
  isLimitTimes,
  limitNumber,
}: Counts): CouponStep {
  if (couponStatus === '未开始')
    return '领券预告'
  const isLimited = isLimitTimes === 'Y'
  if (received > 0 && remainQuantity > 0 && (!isLimited || limitNumber > received))
    return '继续领取'
  if (received > 0 && (used < received || (isLimited && used < limitNumber)))
    return '立即使用'
  return '代客领券'
}

/** Nothing is left of it, neither to receive nor to use. */
export function isGone({
  remainQuantity,
  userReceivedQuantity: received = 0,
  useQuantity: used = 0,
  isLimitTimes,
  limitNumber,
}: Counts): boolean {
  return (remainQuantity <= 0 && received <= used) || (isLimitTimes === 'Y' && limitNumber <= received && used === received)
}
