import type { Handling } from './purchase-pages'
import type { PurchaseErrorCode, PurchaseOrderVo } from '@/records/purchases/purchase-order'
import { getDetailById } from '@/api/purchases/purchase'
import { changeStatusEditing } from '@/api/purchases/purchase-handling'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/send-once'
import { store } from '@/core/store'
import { giveBack } from './give-back'
import { handlingPages } from './purchase-pages'

/** What a page says before it shows the present state. */
export const outdatedNotice = { title: '提示', content: '已选品种已被处理或终止，即将刷新状态。', confirmText: '好的', showCancel: false }

const isHeldByUser = async (purchaseOrderId: string) =>
  (await getDetailById({ purchaseOrderId })).data.editUserId === store.userInfo?.userId

/** Locks an order for the user and opens the page that works on it. False when it doesn't open; the list may be out of date. */
export function useOpenHandling() {
  const page = usePage()
  const send = useSendOnce()

  return async (
    handling: Handling,
    order: Pick<PurchaseOrderVo, 'purchaseOrderId' | 'orderSource' | 'confirmFlag'>,
    errorState?: PurchaseErrorCode,
  ): Promise<boolean> => {
    const { purchaseOrderId } = order
    // Nothing opens for who has left the list meanwhile.
    const unlessLeft = <Answer>(answer: Answer) => page.isClosed() ? giveBack(purchaseOrderId) : answer
    let isAnswerLost = false
    const { outcome } = await send<unknown>(() => changeStatusEditing(purchaseOrderId).then(unlessLeft), {
      look: async () => {
        isAnswerLost = true
        return await isHeldByUser(purchaseOrderId) ? unlessLeft(true) : undefined
      },
    })
    if (outcome !== 'accepted') {
      if (outcome === 'refused' && !isAnswerLost && order.confirmFlag === '1' && handling !== 'confirm')
        void page.dialog(outdatedNotice)
      return false
    }
    const { route, query } = handlingPages[handling](order, errorState)
    // Whoever has gone on to another page meanwhile is not called away from there.
    const isOpened = page.isInFront() && Boolean(await page.open(route, query))
    // Nobody will give the lock back on a page that never opens.
    if (!isOpened)
      giveBack(purchaseOrderId)
    return isOpened
  }
}
