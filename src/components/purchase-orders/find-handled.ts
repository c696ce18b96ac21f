/*
 * Loads the order anew after a lost answer and lets fateOf judge the sent lines by their present
 * state, in the form of an ordinary answer; undefined while no open line has changed.
 */
import type { ErpAnswer } from '@/records/purchases/purchase-handling'
import type { PurchaseOrderItemVo } from '@/records/purchases/purchase-line'
import type { ResponseBody } from '@/records/app/page'
import { getDetailById } from '@/api/purchases/purchase'
import { fateOf } from './lines/lines'

type Line = Pick<PurchaseOrderItemVo, 'purchaseOrderDetailId' | 'detailStatus'>

/** Asks for the answer that got lost. */
export async function findHandled(
  purchaseOrderId: string,
  sent: readonly Line[],
  wish: 'SUBMIT' | 'CANCEL',
): Promise<ResponseBody<ErpAnswer> | undefined> {
  const { data: { orderItemVoList = [], matchCodeItemList = [] }, ...answer } = await getDetailById({ purchaseOrderId })
  // A line found in neither list counts as changed but not as done, which gives 'N'.
  const data = fateOf(sent, [...orderItemVoList, ...matchCodeItemList], wish)
  return data && { ...answer, data }
}
