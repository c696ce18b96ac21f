import type { PurchaseHandleCheckVo, PurchaseOrderSaveVo } from '@/records/purchase-handling'
import type { PurchaseOrderDetailVo } from '@/records/purchase-order'
import { checkExternalPurchaseHandle, savePurchaseOrder } from '@/api/purchase-handling'
import { useSendOnce } from '@/core/send-once'
import { $_msg } from '@/core/util/toast'
import { findHandled } from './find-handled'
import { tellOutdated } from './open-handling'

/** What a submission says of the order itself, as the server has told it. */
export const headOf = ({ orderVo, receiverAddrVo, proxyVo }: PurchaseOrderDetailVo) => ({
  purchaseOrderId: orderVo.purchaseOrderId,
  ipNum: proxyVo?.ipNum,
  receiverAddrId: receiverAddrVo?.buyersReceiverAddrId,
  salesmanId: orderVo.salesmanId,
  paymentWayCode: orderVo.paymentWayCode,
  paymentWayId: orderVo.paymentWayId,
})

/** Hands an order on: `check` first, then `save`. */
export function useSubmission({ lacks, outdated, submitted }: {
  /** The customer has no such licence. */
  lacks: (licence: string) => void
  /** The lines are no longer as they were, or nobody knows. */
  outdated: () => void
  submitted: () => void
}) {
  const ask = useSendOnce()
  const send = useSendOnce()

  async function check(order: PurchaseOrderSaveVo): Promise<PurchaseHandleCheckVo | undefined> {
    const sent = await ask(() => checkExternalPurchaseHandle(order))
    if (sent.outcome === 'refused' && sent.missingLicence)
      lacks(sent.missingLicence)
    return sent.answer?.data
  }

  async function save(order: PurchaseOrderSaveVo) {
    const sent = await send(() => savePurchaseOrder(order), undefined, () => findHandled(order.purchaseOrderId, order.orderItemList, 'SUBMIT'))
    if (sent.outcome === 'refused' && sent.missingLicence)
      lacks(sent.missingLicence)
    if (sent.outcome === 'unknown')
      outdated()
    if (sent.outcome !== 'accepted')
      return
    if (sent.answer.data?.isErpsuccess === 'N') {
      void tellOutdated()
      return outdated()
    }
    void $_msg('提交成功')
    submitted()
  }

  return { check, save }
}
