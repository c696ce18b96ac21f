import type { Handling } from './purchase-pages'
import type { PurchaseErrorCode, PurchaseOrderVo } from '@/records/purchases/purchase-order'
import { changeStatusEditing } from '@/api/purchases/purchase-handling'
import { usePage } from '@/core/navigation'
import { isRefusal } from '@/core/request/answer-rules'
import { giveBack } from './give-back'
import { handlingPages } from './purchase-pages'

/** Told when some of an order has been handled or ended meanwhile, and the page shows its present state. */
export const outdatedNotice = { title: '提示', content: '已选品种已被处理或终止，即将刷新状态。', confirmText: '好的', showCancel: false }

/** The latest try to handle each order holds its lock. An earlier one whose answer comes later must not give it back. */
const latestTries = new Map<string, symbol>()

/** Locks an order for the user and opens the page that works on it. False when it doesn't open; the list may be out of date. */
export function useOpenHandling() {
  const page = usePage()

  return async (
    handling: Handling,
    order: Pick<PurchaseOrderVo, 'purchaseOrderId' | 'orderSource' | 'confirmFlag'>,
    errorState?: PurchaseErrorCode,
  ): Promise<boolean> => {
    const { purchaseOrderId } = order
    const thisTry = Symbol(purchaseOrderId)
    latestTries.set(purchaseOrderId, thisTry)
    const unlock = () => latestTries.get(purchaseOrderId) === thisTry && giveBack(purchaseOrderId)
    try {
      await page.behindMask(changeStatusEditing(purchaseOrderId))
    }
    catch (reason) {
      // It may be locked all the same.
      if (!isRefusal(reason))
        unlock()
      else if (order.confirmFlag === '1' && handling !== 'confirm')
        void page.dialog(outdatedNotice)
      return false
    }
    const { route, query } = handlingPages[handling](order, errorState)
    // The user may have opened another page meanwhile: he is not called away from it.
    const isOpened = page.isInFront() && Boolean(await page.open(route, query))
    // Nobody will give the lock back on a page that never opens.
    if (!isOpened)
      unlock()
    return isOpened
  }
}
