import type { SubmissionPage } from './submission-page'
import type { CouponChoice } from './coupon-slots'
import type { ChosenCoupon } from '@/records/goods/coupon'
import { getSettlement, provideAndUpdateCoupons, updateCoupons } from '@/api/cart/settlement'
import { forThisCustomer } from '@/core/request/for-whom'
import { inTurn } from '@/core/request/in-flight'
import { useSendOnce } from '@/core/sending/send-once'
import { usedCoupons } from './coupon-slots'

/** Has the order use other coupons, also some that are given to the customer for it. */
export function useCouponChange({ cart, record, change }: SubmissionPage['settlement']) {
  const sendOnce = useSendOnce()

  const give = (chosen: ChosenCoupon[]) => sendOnce<unknown>(
    () => provideAndUpdateCoupons({ cancelCouponList: [], chooseCouponList: chosen, ...cart }),
    {
      async look() {
        const used = usedCoupons((await getSettlement(cart)).data)
        return chosen.every(({ couponId }) => used.some(coupon => coupon.couponId === couponId)) || undefined
      },
    },
  )

  return ({ chooseCouponList, ...held }: CouponChoice) => change(async () => {
    const { receiveRecordId, exchangeReceiveRecordId } = record.data!
    const putBack = forThisCustomer(() => updateCoupons({ receiveRecordId, exchangeReceiveRecordId, ...cart }))
    const use = () => updateCoupons({ ...held, ...cart })
    if (!chooseCouponList.length)
      return use()
    // The salesman's coupons are given away only after the order has let go of those that it used.
    const isFree = await inTurn(use).then(() => true, () => false)
    const isGiven = isFree && (await give(chooseCouponList)).outcome !== 'refused'
    // The coupons that the order had before are the customer's money: they stay when the new one was not given.
    if (!isGiven)
      await putBack()
    return {}
  })
}
