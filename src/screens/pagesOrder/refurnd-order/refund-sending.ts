import type { RefundOrderSaveVo } from '@/records/after-sales/refund'
import { buyersSaveRefundOrder } from '@/api/after-sales/refunds'
import { getOrderLogList } from '@/api/orders/orders'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/sending/send-once'
import { isSince } from '@/core/time/server-clock'

/** The refund that the order's log tells of since then and not before: older ones may have gone on meanwhile. */
async function appliedFor(orderId: string, since: number) {
  const { data } = await getOrderLogList({ orderId })
  const steps = (data?.orderOperationLogVo ?? []).filter(({ dataType }) => dataType === 'REFUND')
  const older = steps.filter(({ operationTime }) => !isSince(operationTime, since)).map(({ objectId }) => objectId)
  return steps.find(({ objectId }) => !older.includes(objectId))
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
      look: since => appliedFor(orderId, since),
    })
    if (outcome === 'accepted')
      await page.relaunch('pagesOrder/refurnd-order/submit-success', { orderId, memberStatus })
  }
}
