import type { Handling } from './purchase-pages'
import { handleNext, releaseEditing } from '@/api/purchases/purchase-handling'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/send-once'
import { handlingPages } from './purchase-pages'

/** Goes on to the next order, which the server locks for the user, and gives back the one that is left. */
export function useNextPurchase(purchaseOrderId: string, handling: Exclude<Handling, 'confirm'> = 'handle') {
  const page = usePage()
  const send = useSendOnce()

  return async () => {
    const { answer } = await send(() => handleNext({ purchaseOrderId }))
    const next = answer?.data?.orderVo
    if (!next)
      return
    void releaseEditing(purchaseOrderId).catch(() => {})
    const { route, query } = handlingPages[handling](next)
    await page.redirect(route, route.endsWith('external-cancel') ? { ...query, isCheckNext: true } : query)
  }
}
