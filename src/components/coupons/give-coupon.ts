import type { CouponVo } from '@/records/goods/coupon'
import type { SelectCustomer } from '@/records/customers/customer'
import { salesmanCouponList, salesmanProvideCoupon } from '@/api/goods/coupons'
import { useSendOnce } from '@/core/sending/send-once'
import { isWithinHour } from '@/core/request/server-clock'

/** How many of a coupon the salesman has left. */
async function countHeld(couponId: string): Promise<number> {
  const { data } = await salesmanCouponList({ pageNum: 1, pageSize: 1000, condition: {} })
  return data.records.find(coupon => coupon.couponId === couponId)?.remainQuantity ?? 0
}

/** Gives customers the salesman's own coupons, of which he has been shown how many he holds. True when one has been given. */
export function useCouponGifts() {
  const sendOnce = useSendOnce()

  return async (
    { couponId, remainQuantity }: Pick<CouponVo, 'couponId' | 'remainQuantity'>,
    { ettleAccountId, userId: buyersUserId }: SelectCustomer,
  ): Promise<boolean> => {
    const { outcome } = await sendOnce<unknown, number>(
      () => salesmanProvideCoupon({ ettleAccountId, buyersUserId, couponId, num: 1 }),
      {
        success: '赠送成功',
        about: `gift ${couponId} ${ettleAccountId}`,
        clue: remainQuantity,
        // Fewer than before: it has been given. After an hour the number may have fallen for other reasons.
        look: async (sentAt, held) => (isWithinHour(sentAt) && await countHeld(couponId) < held) || undefined,
      },
    )
    return outcome === 'accepted'
  }
}
