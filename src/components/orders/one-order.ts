import type { SharedOrder } from './operations/order-rules'
import type { OrderDetailVo, OrderVo } from '@/records/orders/order-detail'
import { findDetail } from '@/api/orders/orders'
import { $getOrgId } from '@/core/session/role'

export type ShownOrder = OrderDetailVo & { orderVo: OrderVo }

/** Nothing when the answer holds no order. */
export async function loadOrder(orderId: string): Promise<{ data: ShownOrder | undefined }> {
  const { data } = await findDetail({ orderId, orgId: $getOrgId() })
  const { orderVo, orderItemVos } = data
  return { data: orderVo ? { ...data, orderVo, orderItemVos: orderItemVos ?? [] } : undefined }
}

/** What posters and invitations tell of it, in the shape of the order lists. */
export const sharedOf = (
  { orderVo, orderBuyerVo, orderItemVos, packageVos }: ShownOrder,
  packageId = '',
): SharedOrder & { packageId: string } => ({
  ...orderVo,
  buyersNm: orderVo.buyersNm || orderBuyerVo?.buyerNm || '',
  buyersNo: orderBuyerVo?.buyerNo,
  productVoList: orderItemVos,
  packageId: packageVos?.[0]?.packageId ?? packageId,
})
