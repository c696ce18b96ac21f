import { initiateRefundAgain } from '@/api/after-sales/after-sales'
import { $_msg } from '@/core/util/toast'
import { dialog } from '@/platform/dialogs/dialog'
import { behindMask } from '@/platform/dialogs/loading'

/**
 * Starts a failed refund again, if the salesman wants it; `whose` tells him the customer and the number. True when it may
 * no longer be as it was, also after a lost answer.
 */
export async function restartRefund(refundOrderId: string, whose: string): Promise<boolean> {
  if (!await dialog({ title: '提示', content: `${whose}\n发起退款后，会进入退款流程，确定发起退款吗？` }))
    return false
  try {
    await behindMask(initiateRefundAgain({ refundOrderId }))
    void $_msg('操作成功')
  }
  catch {
    // The user has been told.
  }
  return true
}
