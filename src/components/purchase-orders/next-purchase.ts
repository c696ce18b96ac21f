import type { Handling } from './purchase-pages'
import { handleNext } from '@/api/purchases/purchase-handling'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/sending/send-once'
import { useUntilBack } from '@/core/sending/until-back'
import { $_msg } from '@/core/util/toast'
import { giveBack, giveBackBriefly } from './give-back'
import { handlingPages, isSystemOrder, purchaseList } from './purchase-pages'

/**
 * Goes on to the next order, which the server locks for the user, and gives back the one that is left. One that can only
 * be ended from the list is given back, too.
 */
export function useNextPurchase(purchaseOrderId: string, handling: Exclude<Handling, 'confirm'> = 'handle') {
  const page = usePage()
  const send = useSendOnce()
  const untilBack = useUntilBack('已取消处理下一单')

  /** Whoever has given it up meanwhile, or gone to another page and never comes back, doesn't keep it. */
  async function takeNext() {
    const { data } = await handleNext({ purchaseOrderId })
    const next = data?.orderVo
    const isAwaited = untilBack.isAwaited()
    void page.onceInFront(async () => isAwaited).then(isKept => isKept || (next && giveBack(next.purchaseOrderId)))
    return next
  }

  /** Still on its way when he has given it up: another tap waits for the same one. */
  let taking: ReturnType<typeof takeNext> | undefined

  return async () => {
    const asked = taking ??= takeNext().finally(() => { taking = undefined })
    const next = await untilBack(() => asked).catch(() => undefined) // the user has been told
    if (!next)
      return
    // The page gives its order back as it closes, but not what the handling page beneath it holds, which stays open.
    if (page.query.comeFromDetail)
      giveBack(purchaseOrderId)
    // Its page would have the button that submits it where the one was that ends.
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
 * For a page that works on an order. Whoever has gone on from the termination of one order to the next may have the former
 * beneath, which is no longer locked for him: every way back leads to the list.
 */
export function useBackToList() {
  const page = usePage()
  page.onBack(() => {
    if (page.query.isCheckNext)
      page.after(0, () => void page.relaunch(purchaseList))
    return !page.query.isCheckNext
  })
}
