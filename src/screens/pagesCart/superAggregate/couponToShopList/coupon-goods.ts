import type { StepLimits } from '@/components/inputs/stepper'
import type { CouponGoods } from '@/records/goods/coupon-goods'
import { step } from '@/components/inputs/stepper'

type Quantities = Pick<CouponGoods, 'minOrderQuantity' | 'minBuyMultiple'>

/** The least that goes into the cart, and the steps from there on. */
export function limitsOf({ minOrderQuantity, minBuyMultiple }: Partial<Quantities>): StepLimits {
  const multiple = minBuyMultiple || minOrderQuantity || 1
  return { min: minOrderQuantity || multiple, max: Infinity, multiple }
}

/** One tap on plus or minus. Below the least quantity there is nothing left. */
export function tapped(quantity: number, direction: 'up' | 'down', limits: StepLimits): number {
  if (direction === 'up')
    return quantity < limits.min ? limits.min : step(quantity, 'up', limits)
  const next = step(quantity, 'down', limits)
  return next < quantity ? next : 0
}

type Tags = Pick<CouponGoods, 'tagList' | 'unit'>

/** What a product's promotions put on its picture and under its name. The last one with a picture counts. */
export function promotionsOf({ tagList, unit }: Partial<Tags>) {
  const tags = tagList?.filter(({ activityId }) => activityId) ?? []
  const activities = tags.filter(({ activityType }) => activityType !== 'COUPON')
  const pictured = activities.filter(({ fileUrl }) => fileUrl)
  const limit = pictured.findLast(({ limitQuantity }) => limitQuantity)?.limitQuantity
  return {
    picture: pictured.at(-1),
    limit: limit ? `限购${limit}${unit ?? ''}` : '',
    activity: activities.find(({ fileUrl }) => !fileUrl)?.tag,
    coupon: tags.find(({ activityType }) => activityType === 'COUPON')?.couponDescribe,
  }
}

/** The ordinary price, when today's is lower. */
export const struckPrice = ({ salePrice, price }: Pick<CouponGoods, 'salePrice' | 'price'>) =>
  salePrice && Number(salePrice) > Number(price) ? salePrice : ''
