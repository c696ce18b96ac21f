import type { SelectCustomer } from '@/records/customer'
import { salesmanProvideCoupon } from '@/api/coupons'
import { $_msg } from '@/core/util/toast'
import { hideLoading, showLoading } from '@/platform/loading'

/** Gives the customer one of the salesman's own coupons. False when the server refuses; the user has been told. */
export async function giveCoupon(couponId: string, { ettleAccountId, userId: buyersUserId }: SelectCustomer): Promise<boolean> {
  showLoading({ mask: true })
  const given = await salesmanProvideCoupon({ ettleAccountId, buyersUserId, couponId, num: 1 }).then(() => true, () => false)
  hideLoading()
  if (given)
    void $_msg('赠送成功')
  return given
}
