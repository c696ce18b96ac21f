import type { RefundOrderSaveVo } from '@/records/after-sales/refund'
import { buyersSaveRefundOrder } from '@/api/after-sales/refunds'
import { usePage } from '@/core/navigation'
import { tellUnknownOutcome } from '@/core/sending/lost-answer'
import { useSendOnce } from '@/core/sending/send-once'

/** Sends the application, once. What has been sent leaves no form behind that could be sent again. */
export function useRefundSending() {
  const page = usePage()
  const { memberStatus = '' } = page.query
  const sendOnce = useSendOnce()

  return async (application: RefundOrderSaveVo) => {
    const { orderId } = application
    const { outcome } = await sendOnce(() => buyersSaveRefundOrder(application), { success: '提交成功' })
    if (outcome === 'accepted')
      await page.relaunch('pagesOrder/refurnd-order/submit-success', { orderId, memberStatus })
    if (outcome === 'unknown') {
      await tellUnknownOutcome(page, '退款申请', '订单', '查看订单')
      await page.relaunch('pagesOrder/order/components/orderDetail', { orderId })
    }
  }
}
