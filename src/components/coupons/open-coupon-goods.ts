import type { CouponVo } from '@/records/goods/coupon'
import { $navigateTo } from '@/core/navigation'
import { pageAddress } from '@/core/page-address'
import { timeTo } from '@/core/request/server-clock'
import { $_msg } from '@/core/util/toast'

/** Shows what a coupon is good for, once the time has come from which it can be used. */
export async function openCouponGoods({ couponId }: Pick<CouponVo, 'couponId'>, usableFrom?: string): Promise<void> {
  if (timeTo(usableFrom))
    void $_msg(`${usableFrom}后可使用`)
  else
    await $navigateTo({ url: pageAddress('pagesCart/superAggregate/activetyIndex', { activityId: couponId, activityType: 'COUPON' }) })
}
