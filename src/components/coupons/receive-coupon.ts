/*
 * Lets the served customer receive an offered coupon and keeps the card's counts in step without
 * loading the list again. The offered coupon itself is not changed: receipts are counted beside
 * it, and the computed coupon adds them through withReceipts. A receipt counts only once sendOnce
 * has reported it as accepted.
 */
import type { CouponVo } from '@/records/goods/coupon'
import { computed, ref, watch } from 'vue'
import { queryCouponDetailById, saveCouponReceiveSituation } from '@/api/goods/coupons'
import { useSendOnce } from '@/core/sending/send-once'
import { askForCustomer } from '@/core/served-customer/ask-for-customer'
import { store } from '@/core/store'
import { isWithinHour } from '@/core/request/server-clock'
import { $_msg } from '@/core/util/toast'

/** The coupon after the served customer has received so many more of it. */
export function withReceipts(coupon: CouponVo, more: number): CouponVo {
  const userReceivedQuantity = (coupon.userReceivedQuantity ?? 0) + more
  // With a limit of 2 and one received before, one more makes 2 and turns isReciever to "N". While
  // nothing has been added, the offered value stays.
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
  const sendOnce = useSendOnce()
  const received = ref(0)
  const coupon = computed(() => withReceipts(offered(), received.value))
  // A newly offered coupon brings its own counts; receipts kept from before would be added to them
  // a second time.
  watch(offered, () => { received.value = 0 })

  return {
    coupon,
    /** Whether he has it now. */
    receive: async (): Promise<boolean> => {
      const { couponId, isReceived } = offered()
      // This comes before anything is sent, since the request and its description both name the
      // served customer.
      if (isReceived === 'N' || !await askForCustomer())
        return false
      const { outcome } = await sendOnce<unknown, number>(
        () => saveCouponReceiveSituation({ ettleAccountId: store.userInfo?.userId ?? '', couponId }),
        {
          about: `coupon ${couponId} ${store.selectCustomer?.ettleAccountId}`,
          clue: coupon.value.userReceivedQuantity ?? 0,
          // A count above the one noted before sending shows that the coupon has arrived.
          // Otherwise the result is undefined, not false, so it is no finding at all.
          look: async (sentAt, before) =>
            (isWithinHour(sentAt) && ((await queryCouponDetailById({ couponId })).data.userReceivedQuantity ?? 0) > before) || undefined,
        },
      )
      if (outcome !== 'accepted')
        return false
      received.value++
      void $_msg('领取成功')
      return true
    },
  }
}
