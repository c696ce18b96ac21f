import type { RefundOrderSaveVo } from '@/records/refund'
import { ref } from 'vue'
import { buyersSaveRefundOrder } from '@/api/refunds'
import { usePage } from '@/core/navigation'
import { isRefusal } from '@/core/request/answer-rules'
import { CallDropped } from '@/core/request/in-flight'
import { $_msg } from '@/core/util/toast'
import { dialog } from '@/platform/dialog'
import { behindMask } from '@/platform/loading'
import { useBackCloses } from '@/platform/pages'

/** Sends the application, once. What has been sent leaves no form behind that could be sent again. */
export function useRefundSending() {
  const page = usePage()
  const { memberStatus = '' } = page.query
  const isSending = ref(false)
  // Whoever went back now would not learn what has become of it.
  useBackCloses(() => isSending.value, () => {})

  async function leaveInDoubt(orderId: string) {
    await dialog({ title: '提交结果未知', content: '网络中断，退款申请可能已经提交成功。请先在订单中确认，避免重复申请。', confirmText: '查看订单', showCancel: false })
    await page.relaunch('pagesOrder/order/components/orderDetail', { orderId })
  }

  return async (application: RefundOrderSaveVo) => {
    const { orderId } = application
    isSending.value = true
    try {
      await behindMask(buyersSaveRefundOrder(application))
      isSending.value = false
      void $_msg('提交成功')
      await page.relaunch('pagesOrder/refurnd-order/submit-success', { orderId, memberStatus })
    }
    catch (reason) {
      isSending.value = false
      if (!isRefusal(reason) && (!(reason instanceof CallDropped) || reason.reason === 'outdated'))
        await leaveInDoubt(orderId)
    }
  }
}
