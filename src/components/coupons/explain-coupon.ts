import type { CouponVo } from '@/records/goods/coupon'
import { dialog } from '@/platform/dialogs/dialog'

/** What the coupon is for, in full. */
export const explainCoupon = ({ illustrate }: CouponVo) =>
  dialog({ content: illustrate || '-', confirmText: '知道了', showCancel: false })
