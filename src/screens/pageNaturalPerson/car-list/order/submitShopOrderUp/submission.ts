import type { ReadableSettlement, usePromoterSettlement } from './settlement'
import type { ProductRemarks } from '@/components/settlement/goods-remarks'
import type { PopularizeOrderSaveVo } from '@/records/promoters/promoter-cart'
import type { OrgOrderTypeVo } from '@/records/cart/settlement'
import { useThrottleFn } from '@vueuse/core'
import { savePromoterOrder } from '@/api/promoters/promoter-cart'
import { placedText, showPlaced } from '@/components/orders/placed-text'
import { remarksFor } from '@/components/settlement/goods-remarks'
import { events } from '@/core/events'
import { usePage } from '@/core/navigation'
import { pageAddress } from '@/core/page-address'
import { withoutCommas } from '@/core/util/amount'
import { oneAtATime } from '@/core/sending/one-at-a-time'
import { useSendOnce } from '@/core/sending/send-once'
import { useUntilBack } from '@/core/sending/until-back'

const orderList = 'pageNaturalPerson/my-data/order/index'

export interface Wishes {
  remark: string
  productRemarks: ProductRemarks
  orderType?: OrgOrderTypeVo
}

export const orderOf = (
  buyersId: string,
  { cartItemList, goods, settleAmount }: Pick<ReadableSettlement, 'cartItemList' | 'goods' | 'settleAmount'>,
  wishes: Wishes,
): PopularizeOrderSaveVo => ({
  buyersId,
  itemKeyList: cartItemList.map(line => line.itemKey),
  settleAmount: withoutCommas(settleAmount),
  remark: wishes.remark,
  orderProductList: remarksFor(goods, wishes.productRemarks),
  orgOrderTypeRelId: wishes.orderType?.orgOrderTypeRelId,
  isSettle: 'Y',
})

/** The way from the button to the order, once, and on to what has become of it. */
export function usePromotedSubmission(
  settlement: ReturnType<typeof usePromoterSettlement>,
  { buyersId, wishes, whenKnown, mayOrder, tellMissingLicences }: {
    buyersId: string
    wishes: Wishes
    /** Waits for what is asked for by itself and goes with the order. */
    whenKnown: () => Promise<unknown>
    mayOrder: () => boolean
    tellMissingLicences: (names: string) => void
  },
) {
  const page = usePage()
  const sendOnce = useSendOnce()
  const untilBack = useUntilBack('订单未提交')

  async function submit() {
    if (!await page.dialog({ title: '请确认提交的订单' }) || !await page.behindMask(settlement.isUpToDate()))
      return
    const data = settlement.record.data!
    const { outcome, answer, ...refusal } = await sendOnce(() => savePromoterOrder(orderOf(buyersId, data, wishes)), {
      elsewhere: ({ data: placed }) => placedText(placed?.orderStatus),
      inDoubt: { what: '订单', place: '推广订单', confirmText: '查看订单', shownAt: pageAddress(orderList) },
    })
    if (outcome === 'refused') {
      if ('missingLicence' in refusal && refusal.missingLicence)
        tellMissingLicences(refusal.missingLicence)
      return settlement.record.refresh()
    }
    events.emit('cartOrdered')
    const saved = answer?.data
    if (saved?.orderId)
      return showPlaced(page, ['pageNaturalPerson/car-list/order/components/successSalesMan', {
        amount: data.settleAmount,
        orderId: saved.orderId,
        paymentWayCode: data.paymentWayCode,
        code: saved.orderStatus,
      }], saved.orderStatus)
    // With the outcome "unknown", the user has been led there already.
    await page.relaunch(orderList)
  }

  return useThrottleFn(oneAtATime(async () => {
    // The order carries no payment way: a choice that is still on its way must have been answered.
    if (settlement.changing.value || !mayOrder())
      return
    // When the user has gone back, he has been told already.
    await untilBack(whenKnown).then(submit, () => {})
  }), 1500)
}
