import type { YesNo } from './page'

/** A coupon as it is offered. */
export interface CouponVo {
  couponId: string
  couponNm: string
  couponType: 'FULL_REDUCTION' | 'DISCOUNT'
  /** Amount off; only for FULL_REDUCTION. */
  fullReductionAmount: string
  /** 9.5 means 5 % off; only for DISCOUNT. */
  discount: string
  thresholdType: 'NONE' | 'FULL_AMOUNT'
  fullAmount: string
  illustrate: string
  isShow: YesNo
  isApp: YesNo
  couponStatus: '进行中' | '未开始'
  getStartTime: string
  /** Life of the coupon itself; told for a salesman's own. */
  startTime?: string
  failureTime?: string
  useStartTime: string
  useEndTime: string
  /** How many can still be received; of a salesman's own, how many he holds. */
  remainQuantity: number
  userReceivedQuantity?: number
  isLimitTimes: YesNo
  limitNumber: number
}
