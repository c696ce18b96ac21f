import type { CouponVo } from '@/records/coupon'
import { computed, ref, watch } from 'vue'
import { saveCouponReceiveSituation } from '@/api/coupons'
import { askForCustomer } from '@/core/session/ask-for-customer'
import { store } from '@/core/store'
import { $_msg } from '@/core/util/toast'

/** The coupon after the served customer has received so many more of it. */
export function withReceipts(coupon: CouponVo, more: number): CouponVo {
  const userReceivedQuantity = (coupon.userReceivedQuantity ?? 0) + more
  const isUsedUp = more > 0 && coupon.isLimitTimes === 'Y' && userReceivedQuantity >= coupon.limitNumber
  return {
    ...coupon,
    userReceivedQuantity,
    remainQuantity: coupon.remainQuantity - more,
    isReciever: isUsedUp ? 'N' : coupon.isReciever,
  }
}

/** The coupon that a card offers, and the way to receive it for the served customer. Its counts follow at once. */
export function useReceivableCoupon(offered: () => CouponVo) {
  const received = ref(0)
  watch(offered, () => { received.value = 0 })

  return {
    coupon: computed(() => withReceipts(offered(), received.value)),
    /** Whether he has it now. */
    receive: async (): Promise<boolean> => {
      const { couponId, isReceived } = offered()
      if (isReceived === 'N' || !await askForCustomer())
        return false
      // The user has been told of a failure.
      const succeeded = await saveCouponReceiveSituation({ ettleAccountId: store.userInfo?.userId ?? '', couponId }).then(() => true, () => false)
      if (succeeded) {
        received.value++
        void $_msg('领取成功')
      }
      return succeeded
    },
  }
}
