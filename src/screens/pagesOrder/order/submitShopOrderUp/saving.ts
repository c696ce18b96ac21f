/*
 * Builds the order from the settlement and the wishes, sends it and leads the user on. The
 * returned function first hands the order to sendOnce. A refusal keeps the user on the page;
 * otherwise the order is announced, and the user goes to a result page or the order list. The
 * settlement record is read without a check, so it must be loaded before.
 */
import type { SubmissionPage } from './submission-page'
import type { OrderSaveVo, SavedOrder } from '@/records/cart/settlement'
import { deleteRequestRedis, saveOrder } from '@/api/cart/settlement'
import { placedText, showPlaced } from '@/components/orders/placed-text'
import { remarksFor } from '@/components/settlement/goods-remarks'
import { events } from '@/core/events'
import { usePage } from '@/core/navigation'
import { pageAddress } from '@/core/page-address'
import { useSendOnce } from '@/core/sending/send-once'
import { $getRoleIndex } from '@/core/session/role'
import { goodsOf } from './goods'

const orderList = ['pagesOrder/common/order', { pageType: 'ALL' }] as const

const isSalesman = () => [0, 1].includes($getRoleIndex())

/** Sends the order, once, and leaves the page for what has become of it. */
export function useOrderSaving(
  { settlement, wishes }: Pick<SubmissionPage, 'settlement' | 'wishes'>,
  tellMissingLicences: (names: string) => void,
) {
  const page = usePage()
  const sendOnce = useSendOnce()

  function orderOf(outOfStockSubmitType: OrderSaveVo['outOfStockSubmitType']): OrderSaveVo {
    const { remark, saleRemark, productRemarks, orderUrgent, orderType } = wishes
    // Spreading false adds no key, so the last three fields are absent for anyone but a salesman.
    return {
      remark,
      saleRemark,
      ...settlement.cart,
      orderProductList: remarksFor(goodsOf(settlement.record.data!), productRemarks),
      carrierModeVo: settlement.carrier.value,
      ...isSalesman() && { orderUrgent, orgOrderTypeRelId: orderType?.orgOrderTypeRelId, outOfStockSubmitType },
    }
  }

  // One amount, as in ['120.00'], leaves specialAmount undefined.
  function showResult({ orderId, processStatCode }: SavedOrder, [amount, specialAmount]: string[]) {
    const { paymentWayCode, paymentWayName } = settlement.record.data!
    const placed = { amount, specialAmount, orderId }
    return showPlaced(page, isSalesman()
      ? ['pagesOrder/order/components/successSalesMan', { ...placed, paymentWayCode, code: processStatCode }]
      : ['pagesOrder/order/components/success', { ...placed, payment: paymentWayName }], processStatCode)
  }

  return async ({ amounts, outOfStockSubmitType }: { amounts: string[] } & Pick<OrderSaveVo, 'outOfStockSubmitType'>) => {
    const sent = await sendOnce(() => saveOrder(orderOf(outOfStockSubmitType)), {
      elsewhere: ({ data }) => placedText(data.data?.processStatCode),
      inDoubt: { what: '订单', place: '订单列表', confirmText: '查看订单', shownAt: pageAddress(...orderList) },
    })
    if (sent.outcome === 'refused') {
      if (sent.missingLicence)
        tellMissingLicences(sent.missingLicence)
      // Both handlers return nothing, so a failure of this call does not reach the caller.
      return deleteRequestRedis().then(() => {}, () => {})
    }
    // Skipped after a refusal, since then the user stays with the same cart.
    events.emit('cartOrdered')
    const saved = sent.answer?.data?.data
    // Who is in doubt has been led to the list already.
    await (saved?.orderId ? showResult(saved, amounts) : page.relaunch(...orderList))
  }
}
