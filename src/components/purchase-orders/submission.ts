import type { PurchaseHandleCheckVo, PurchaseOrderSaveVo } from '@/records/purchases/purchase-handling'
import { checkExternalPurchaseHandle, savePurchaseOrder } from '@/api/purchases/purchase-handling'
import { usePage } from '@/core/navigation'
import { missingLicenceOf } from '@/core/request/answer-rules'
import { useSendOnce } from '@/core/sending/send-once'
import { useUntilBack } from '@/core/sending/until-back'
import { $_msg } from '@/core/util/toast'
import { findHandled } from './find-handled'
import { outdatedNotice } from './open-handling'

/** Hands an order on: `check` first, then `save`. */
export function usePurchaseSubmission({ lacks, outdated, submitted }: {
  /** The customer has no such licence. */
  lacks: (licence: string) => void
  /** Called when somebody else has handled or ended lines of the order. */
  outdated: () => void
  submitted: () => void
}) {
  const page = usePage()
  const untilBack = useUntilBack('采购单未提交')
  const send = useSendOnce()

  async function check(order: PurchaseOrderSaveVo): Promise<PurchaseHandleCheckVo | undefined> {
    const answer = await untilBack(() => checkExternalPurchaseHandle(order)).catch((reason) => {
      const licence = missingLicenceOf(reason)
      if (licence)
        lacks(licence)
    })
    return answer?.data
  }

  let lastSent = ''

  async function save(order: PurchaseOrderSaveVo) {
    const wish = JSON.stringify(order)
    const request = () => {
      lastSent = wish
      return savePurchaseOrder(order)
    }
    const sent = await send(request, {
      elsewhere: ({ data }) => data?.isErpsuccess === 'N' ? outdatedNotice.content : '采购单已提交',
      look: async () => {
        const found = await findHandled(order.purchaseOrderId, order.orderItemList, 'SUBMIT')
        // What arrived is the earlier submission, and the salesman has changed his choice since: he must see what was
        // submitted.
        return found && wish !== lastSent ? { ...found, data: { isErpsuccess: 'N' as const } } : found
      },
    })
    if (sent.outcome === 'refused' && sent.missingLicence)
      lacks(sent.missingLicence)
    if (sent.outcome !== 'accepted')
      return sent.outcome
    if (sent.answer.data?.isErpsuccess === 'N') {
      void page.dialog(outdatedNotice)
      outdated()
    }
    else {
      void page.onceInFront(() => $_msg('提交成功'))
      submitted()
    }
    return sent.outcome
  }

  return { check, save }
}
