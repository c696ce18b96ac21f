import type { CouponReceiveRecord, CouponVo } from '@/records/goods/coupon'
import { $parseFloat } from '@/core/util/amount'
import { getTime } from '@/core/util/dates'

/** What a card says of every coupon, be it offered or in someone's hands. */
export interface CouponFace {
  name: string
  /** "￥", "20" and "元", or "9.5" and "折". */
  value: { before?: string, figure: string, after: string }
  /** What has to be bought for it to count. */
  terms: string
  kind: '满减券' | '折扣券' | '打折券'
  explanation: string
}

const amountOff = (figure: string): Pick<CouponFace, 'value' | 'kind'> =>
  ({ value: { before: '￥', figure: String($parseFloat(figure)), after: '元' }, kind: '满减券' })
const rate = (figure: string): Pick<CouponFace, 'value' | 'kind'> =>
  ({ value: { figure, after: '折' }, kind: '折扣券' })

export function couponFace(
  { couponNm, couponType, fullReductionAmount, discount = '', thresholdType, fullAmount, illustrate }: CouponVo,
): CouponFace {
  const common = { name: couponNm, explanation: illustrate }
  return couponType === 'FULL_REDUCTION'
    ? { ...common, ...amountOff(fullReductionAmount), terms: thresholdType === 'NONE' ? '无门槛使用' : `满${$parseFloat(fullAmount)}元使用` }
    : { ...common, ...rate(discount), terms: `特定商品${discount}折` }
}

/** The same for a coupon as carts and settlements list it. */
export const heldCouponFace = ({ couponNm, couponTypeNm, discount, discountDesc, illustrate }: CouponReceiveRecord): CouponFace =>
  ({ name: couponNm, ...(couponTypeNm === '满减' ? amountOff(discount) : rate(discount)), terms: discountDesc, explanation: illustrate })

/** 2024.5.1 */
const shortDate = (time?: string) =>
  time ? (['yyyy', 'MM', 'dd'] as const).map(part => getTime(part, time)).join('.') : '-'

export const periodText = (from?: string, until?: string) => `有效期：${shortDate(from)}-${shortDate(until)}`

type Validity = Pick<CouponVo, 'useValidDay' | 'useTimeType' | 'useStartTime' | 'useEndTime'>

/** When an offered coupon can be used: for some days after it has been received, or between two dates. */
export const validityText = ({ useValidDay, useTimeType, useStartTime, useEndTime }: Validity) => useValidDay
  ? `领券${useTimeType === 'IN_THE_DAY' ? '当' : '次'}日起${useValidDay}天内可用`
  : periodText(useStartTime, useEndTime)

/** The same for a coupon that the customer has. Its own dates count, unless the coupon is valid for a number of days. */
export const heldValidityText = ({
  useTimeType,
  useValidDay,
  startTime = '',
  failureTime = '',
}: Pick<CouponVo, 'useTimeType' | 'useValidDay' | 'startTime' | 'failureTime'>) =>
  useTimeType === 'IN_THE_DAY' || useTimeType === 'TIMES_OF_THE_DAY'
    ? validityText({ useTimeType, useValidDay, useStartTime: startTime, useEndTime: failureTime })
    : `${startTime.slice(0, 10)}至${failureTime.slice(0, 10)}`
