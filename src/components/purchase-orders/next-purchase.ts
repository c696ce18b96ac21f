import type { Handling } from './purchase-pages'
import { handleNext } from '@/api/purchases/purchase-handling'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/sending/send-once'
import { useUntilBack } from '@/core/sending/until-back'
import { $_msg } from '@/core/util/toast'
import { giveBack, giveBackBriefly } from './give-back'
import { handlingPages, isSystemOrder, purchaseList } from './purchase-pages'

/**
 * Goes on to the next order, which the server locks for the user, and gives back the lock of this one. An order that can
 * only be ended from the list is given back, too.
 */
export function useNextPurchase(purchaseOrderId: string, handling: Exclude<Handling, 'confirm'> = 'handle') {
  const page = usePage()
  const send = useSendOnce()
  const untilBack = useUntilBack('已取消处理下一单')

  /** Takes the next order. If the user has gone back or to another page meanwhile, its lock is given back. */
  async function takeNext() {
    const { data } = await handleNext({ purchaseOrderId })
    const next = data?.orderVo
    const isAwaited = untilBack.isAwaited()
    void page.onceInFront(async () => isAwaited).then(isKept => isKept || (next && giveBack(next.purchaseOrderId)))
    return next
  }

  /** The request for the next order, which may still run after the user has given up waiting: another tap waits for the same one. */
  let taking: ReturnType<typeof takeNext> | undefined

  return async () => {
    const asked = taking ??= takeNext().finally(() => { taking = undefined })
    const next = await untilBack(() => asked).catch(() => undefined) // the user has been told
    if (!next)
      return
    // This page gives back its order when it closes. The handling page beneath it stays open and keeps its own.
    if (page.query.comeFromDetail)
      giveBack(purchaseOrderId)
    // On the page of a system order, the button that submits stands where this page has the one that ends the order: a
    // second tap would submit it.
    if (handling === 'terminate' && isSystemOrder(next)) {
      // The list offers to end only what nobody handles.
      const { outcome } = await send(() => giveBackBriefly(next.purchaseOrderId))
      await page.relaunch(purchaseList)
      return void $_msg(outcome === 'accepted' ? '下一单请在列表中终止' : '下一单可能仍处于锁定状态，稍后会自动解锁')
    }
    const { route, query } = handlingPages[handling](next)
    await page.redirect(route, { ...query, isCheckNext: handling === 'terminate' || page.query.isCheckNext })
  }
}

/**
 * For pages that work on an order: every way back leads to the list. The page beneath may show an order that is no longer
 * locked for the user.
 */
export function useBackToList() {
  const page = usePage()
  page.onBack(() => {
    if (page.query.isCheckNext)
      page.after(0, () => void page.relaunch(purchaseList))
    return !page.query.isCheckNext
  })
}
