import type { PurchaseHandleCheckVo, PurchaseOrderSaveVo } from '@/records/purchase-handling'
import { getDetailById } from '@/api/purchase'
import { checkExternalPurchaseHandle, savePurchaseOrder } from '@/api/purchase-handling'
import { isOpen } from '@/components/purchase-orders/lines'
import { tellOutdated } from '@/components/purchase-orders/open-handling'
import { useSendOnce } from '@/core/send-once'
import { $_msg } from '@/core/util/toast'
import { dialog } from '@/platform/dialog'

/** What the server would have answered, when a submission has arrived: it leaves no line open. */
async function findSubmitted(purchaseOrderId: string) {
  const { data, ...answer } = await getDetailById({ purchaseOrderId })
  const lines = data.orderItemVoList ?? []
  if (lines.some(isOpen))
    return undefined
  const isErpsuccess = lines.some(line => line.detailStatus === 'SUBMIT_SUCCESS') ? 'Y' as const : 'N' as const
  return { ...answer, data: { isErpsuccess } }
}

/** First the check, then the order itself. */
export function useSubmission({ order, passes, lacks, outdated, submitted }: {
  order: () => PurchaseOrderSaveVo
  /** Tells the user what stands against it; false keeps it from being submitted at once. */
  passes: (check: PurchaseHandleCheckVo) => boolean
  /** The customer has no such licence. */
  lacks: (licence: string) => void
  /** Others have handled or ended the order meanwhile. */
  outdated: () => void
  submitted: () => void
}) {
  const ask = useSendOnce()
  const send = useSendOnce()

  async function submit() {
    if (!await dialog({ title: '提示', content: '是否确认提交？' }))
      return
    const { purchaseOrderId } = order()
    const sent = await send(() => savePurchaseOrder(order()), undefined, () => findSubmitted(purchaseOrderId))
    if (sent.outcome === 'refused' && sent.missingLicence)
      lacks(sent.missingLicence)
    if (sent.outcome !== 'accepted')
      return
    if (sent.answer.data?.isErpsuccess === 'N') {
      void tellOutdated()
      return outdated()
    }
    void $_msg('提交成功')
    submitted()
  }

  async function check() {
    const sent = await ask(() => checkExternalPurchaseHandle(order()))
    if (sent.outcome === 'refused' && sent.missingLicence)
      lacks(sent.missingLicence)
    if (sent.outcome === 'accepted' && passes(sent.answer.data))
      await submit()
  }

  return { check, submit }
}
