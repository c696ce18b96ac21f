import type { RefundOrderSaveVo } from '@/records/after-sales/refund'
import { buyersSaveRefundOrder } from '@/api/after-sales/refunds'
import { getOrderLogList } from '@/api/orders/orders'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/sending/send-once'
import { isFromThen } from '@/core/request/server-clock'

/**
 * Finds the refund after a lost answer: the one whose first step in the order's log is from that time. Older ones may have
 * had later steps since.
 */
async function appliedFor(orderId: string, sentAt: number) {
  const { data } = await getOrderLogList({ orderId })
  const steps = (data?.orderOperationLogVo ?? []).filter(({ dataType }) => dataType === 'REFUND')
  return steps.find(({ objectId, operationTime }) =>
    isFromThen(operationTime, sentAt) && !steps.some(step => step.objectId === objectId && step.operationTime < operationTime))
}

/** Sends the application, once. What has been sent leaves no form behind that could be sent again. */
export function useRefundSending() {
  const page = usePage()
  const { memberStatus = '' } = page.query
  const sendOnce = useSendOnce()

  return async (application: RefundOrderSaveVo) => {
    const { orderId } = application
    const { outcome } = await sendOnce<unknown>(() => buyersSaveRefundOrder(application), {
      about: `refund ${orderId}`,
      success: '提交成功',
      look: sentAt => appliedFor(orderId, sentAt),
    })
    if (outcome === 'accepted')
      await page.relaunch('pagesOrder/refurnd-order/submit-success', { orderId, memberStatus })
  }
}
