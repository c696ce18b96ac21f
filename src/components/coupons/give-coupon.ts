import type { SelectCustomer } from '@/records/customers/customer'
import { salesmanProvideCoupon } from '@/api/goods/coupons'
import { useSendOnce } from '@/core/sending/send-once'
import { $_msg } from '@/core/util/toast'

/** Gives customers the salesman's own coupons. False when he still has the coupon; after a lost answer his stock tells. */
export function useCouponGifts() {
  const sendOnce = useSendOnce()

  return async (couponId: string, { ettleAccountId, userId: buyersUserId }: SelectCustomer): Promise<boolean> => {
    const { outcome } = await sendOnce(
      () => salesmanProvideCoupon({ ettleAccountId, buyersUserId, couponId, num: 1 }),
      { success: '赠送成功' },
    )
    if (outcome === 'unknown')
      void $_msg('网络中断，优惠券可能已送出，请核对剩余数量', 3000)
    return outcome !== 'refused'
  }
}
