import type { PurchaseOrderItemVo } from '@/records/purchases/purchase-line'
import type { PurchaseOrderVo } from '@/records/purchases/purchase-order'
import { written } from '@/core/util/text'

/** The whole order is handed on, this line among others: what counts now is what the warehouse makes of it. */
export const isExecuted = (
  { orderStatusCode }: Pick<PurchaseOrderVo, 'orderStatusCode'>,
  { detailStatus }: Pick<PurchaseOrderItemVo, 'detailStatus'>,
) =>
  orderStatusCode === 'SUBMIT_SUCCESS' && detailStatus === 'SUBMIT_SUCCESS'

type Execution = Pick<PurchaseOrderItemVo, 'executeNum' | 'lackNum' | 'cancelNum' | 'lackOrderId' | 'lackOrderQuantity' | 'lackOrderStatus'>

/** How many pieces were invoiced, are missing, or were ended. */
export function executionText({ executeNum, lackNum, cancelNum, lackOrderId, lackOrderQuantity, lackOrderStatus = '' }: Execution): string {
  const [invoiced, missing, ended] = [executeNum, lackNum, cancelNum].map(amount => Number(amount ?? 0))
  if (!missing && !ended)
    return `已开票:${invoiced}`
  if (lackOrderId && missing && !invoiced)
    return written`转缺货:${lackOrderQuantity}`
  if (!missing)
    return invoiced ? `已开票:${invoiced}，已终止:${ended}` : `已终止:${ended}`
  if (ended)
    return ''
  return `已开票:${invoiced}${['未处理', '已处理'].includes(lackOrderStatus) ? written`，转缺货:${lackOrderQuantity}` : ''}`
}
