import type { OneOrder } from '@/api/orders/orders'
import { buyerSingleSigned } from '@/api/orders/order-actions'
import { $_msg } from '@/core/util/toast'
import { dialog } from '@/platform/dialogs/dialog'
import { behindMask } from '@/platform/dialogs/loading'

/** Confirms that the customer has a parcel. True when the server has taken it. */
export async function confirmReceipt({ orderId, packageId }: OneOrder & { packageId?: string }): Promise<boolean> {
  if (!await dialog({ title: '提示', content: '是否确认收货' }))
    return false
  if (!packageId) {
    void $_msg('包裹ID为空！')
    return false
  }
  await behindMask(buyerSingleSigned({ orderId, packageId }))
  void $_msg('收货成功！')
  return true
}
