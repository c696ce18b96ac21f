import type { PurchaseOrderDetailVo } from '@/records/purchases/purchase-order'

/** What a submission says of the order itself, as the server has told it. */
export const headOf = ({ orderVo, receiverAddrVo, proxyVo }: PurchaseOrderDetailVo) => ({
  purchaseOrderId: orderVo.purchaseOrderId,
  ipNum: proxyVo?.ipNum,
  receiverAddrId: receiverAddrVo?.buyersReceiverAddrId,
  salesmanId: orderVo.salesmanId,
  paymentWayCode: orderVo.paymentWayCode,
  paymentWayId: orderVo.paymentWayId,
})
