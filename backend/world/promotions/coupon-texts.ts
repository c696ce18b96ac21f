/*
 * Words a coupon's condition and the goods it is good for.
 */
import type { Coupon } from './coupons.ts'

/** "12.5" */
export const plainYuan = (amount: number) => String(amount / 100)

/**
 * Threshold 10,000 and off 1,250 give "满100元减12.5元"; a rate of 9.5 without a threshold gives
 * "享9.5折".
 */
export const conditionText = ({ threshold, off, rate }: Coupon) =>
  `${threshold ? `满${plainYuan(threshold)}元` : ''}${rate ? `享${rate}折` : `减${plainYuan(off)}元`}`

export const channelText = ({ channel }: Coupon) =>
  channel === 'EXCHANGE' ? '全部商品可用，特殊药品除外' : '仅限指定商品使用，不与其他商品券叠加'
