import type { ErpAnswer } from '@/records/purchase-handling'
import type { PurchaseOrderItemVo } from '@/records/purchase-line'
import type { ResponseBody } from '@/records/page'
import { getDetailById } from '@/api/purchase'
import { fateOf } from './lines'

type Line = Pick<PurchaseOrderItemVo, 'purchaseOrderDetailId' | 'detailStatus'>

/** Asks for the answer that got lost. */
export async function findHandled(purchaseOrderId: string, sent: readonly Line[], wish: 'SUBMIT' | 'CANCEL'): Promise<ResponseBody<ErpAnswer> | undefined> {
  const { data: { orderItemVoList = [], matchCodeItemList = [] }, ...answer } = await getDetailById({ purchaseOrderId })
  const data = fateOf(sent, [...orderItemVoList, ...matchCodeItemList], wish)
  return data && { ...answer, data }
}
