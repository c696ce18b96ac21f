import type { AfterSalesType } from '@/records/after-sales/after-sales'
import { getByReturnedOrderIdLht, initiateRefundAgain } from '@/api/after-sales/after-sales'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/sending/send-once'

async function isUnderway(returnedOrderId: string, type: AfterSalesType) {
  const { data } = await getByReturnedOrderIdLht({ returnedOrderId, type })
  const state = data?.returnedOrderVo?.returnedOrderStat ?? data?.refundOrderItemInfoVo?.refundStat
  return state !== undefined && state !== 'REFUND_FAILURE'
}

/**
 * Starts a failed refund again, if the salesman wants it; `whose` tells him the customer and the number. True once that was
 * sent, whatever has come of it.
 */
export function useRefundRestart() {
  const page = usePage()
  const sendOnce = useSendOnce()

  return async (refundOrderId: string, type: AfterSalesType, whose: string): Promise<boolean> => {
    if (!await page.dialog({ title: '提示', content: `${whose}\n发起退款后，会进入退款流程，确定发起退款吗？` }))
      return false
    await sendOnce<unknown>(() => initiateRefundAgain({ refundOrderId }), {
      success: '操作成功',
      look: async () => await isUnderway(refundOrderId, type) || undefined,
    })
    return true
  }
}
