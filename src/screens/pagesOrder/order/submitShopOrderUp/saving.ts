import type { SubmissionPage } from './submission-page'
import type { OrderSaveVo, SavedOrder } from '@/records/settlement'
import { ref } from 'vue'
import { deleteRequestRedis, saveOrder } from '@/api/settlement'
import { usePage } from '@/core/navigation'
import { isRefusal } from '@/core/request/answer-rules'
import { CallDropped } from '@/core/request/in-flight'
import { $getRoleIndex } from '@/core/session/role'
import { dialog } from '@/platform/dialog'
import { behindMask } from '@/platform/loading'
import { useBackCloses } from '@/platform/pages'

const isSalesman = () => [0, 1].includes($getRoleIndex())

/** Sends the order, once, and leaves the page for what has become of it. */
export function useSaving({ settlement, wishes }: Pick<SubmissionPage, 'settlement' | 'wishes'>) {
  const page = usePage()
  const saving = ref(false)
  // Whoever went back now would not learn that there is an order.
  useBackCloses(() => saving.value, () => {})

  function orderOf(outOfStockSubmitType: OrderSaveVo['outOfStockSubmitType']): OrderSaveVo {
    const { remark, saleRemark, productRemarks, carrier, orderUrgent, orderType } = wishes
    return {
      remark,
      saleRemark,
      ...settlement.cart,
      orderProductList: [...productRemarks.values()],
      carrierModeVo: carrier,
      ...isSalesman() && { orderUrgent, orgOrderTypeRelId: orderType?.orgOrderTypeRelId, outOfStockSubmitType },
    }
  }

  function showResult({ orderId, processStatCode }: SavedOrder, amount: string) {
    const { paymentWayCode, paymentWayName } = settlement.record.data!
    return isSalesman()
      ? page.redirect('pagesOrder/order/components/successSalesMan', { amount, orderId, paymentWayCode, code: processStatCode })
      : page.redirect('pagesOrder/order/components/success', { payment: paymentWayName, amount, orderId })
  }

  /** The order may have been placed all the same, so it must not be sent again from here. */
  async function leaveInDoubt() {
    await dialog({ title: '提交结果未知', content: '网络中断，订单可能已经提交成功。请先在订单列表中确认，避免重复下单。', confirmText: '查看订单', showCancel: false })
    await page.redirect('pagesOrder/common/order', { pageType: 'ALL' })
  }

  return async ({ amount, outOfStockSubmitType }: { amount: string } & Pick<OrderSaveVo, 'outOfStockSubmitType'>) => {
    saving.value = true
    try {
      const saved = (await behindMask(saveOrder(orderOf(outOfStockSubmitType)))).data?.data
      saving.value = false
      await (saved?.orderId ? showResult(saved, amount) : leaveInDoubt())
    }
    catch (reason) {
      saving.value = false
      if (isRefusal(reason))
        await deleteRequestRedis().catch(() => {})
      else if (!(reason instanceof CallDropped) || reason.reason === 'outdated')
        await leaveInDoubt()
    }
  }
}
