import type { PurchaseOrderSaveVo } from '@/records/purchases/purchase-handling'
import type { PurchaseOrderItemVo } from '@/records/purchases/purchase-line'
import type { PurchaseOrderDetailVo, PurchaseProxy } from '@/records/purchases/purchase-order'
import { isOpen } from '@/components/purchase-orders/lines/lines'
import { headOf } from '@/components/purchase-orders/save-head'

/** What the salesman makes of an order. Nothing of it reaches the server before he submits it. */
export interface Rework {
  lines: PurchaseOrderItemVo[]
  /** Who buys for the customer. */
  proxy?: PurchaseProxy
  remark: string
  freight: string
}

export const reworkOf = ({ orderVo, orderItemVoList, proxyVo }: Partial<PurchaseOrderDetailVo> = {}): Rework => ({
  lines: orderItemVoList ?? [],
  proxy: proxyVo ?? undefined,
  remark: orderVo?.remark ?? '',
  freight: String(orderVo?.freightAmount || 0).replaceAll(',', ''),
})

/** Whether the order is to be submitted otherwise than the server has it. */
export const isReworked = (detail: PurchaseOrderDetailVo, rework: Rework) =>
  JSON.stringify(saveOf(detail, rework)) !== JSON.stringify(saveOf(detail, reworkOf(detail)))

/** Why there is nothing to submit yet. */
export function submissionFault({ lines, freight }: Rework): string | undefined {
  if (!lines.some(isOpen))
    return '没有商品，不能提交'
  return Number.isNaN(Number.parseFloat(freight)) ? '请输入运费' : undefined
}

export const saveOf = (detail: PurchaseOrderDetailVo, { lines, proxy, remark, freight }: Rework): PurchaseOrderSaveVo => ({
  ...headOf(detail),
  ipNum: proxy?.ipNum,
  remark,
  orderItemList: lines,
  freightAmount: freight,
})
