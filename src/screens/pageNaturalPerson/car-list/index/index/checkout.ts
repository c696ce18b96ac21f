import type { PromoterCartActions } from './cart'
import { checkPromoterCart } from '@/api/promoters/promoter-cart'
import { confirmOrganisation } from '@/components/settlement/confirm-organisation'
import { usePage } from '@/core/navigation'
import { missingLicenceOf } from '@/core/request/answer-rules'
import { inTurn } from '@/core/request/in-flight'
import { customerKey } from '@/core/request/for-whom'
import { useUntilBack } from '@/core/sending/until-back'
import { store } from '@/core/store'
import { $_msg } from '@/core/util/toast'

/** The way from the cart to the order, or what stands in it. */
export function usePromoterCheckout({ cart, ticks }: PromoterCartActions, tellMissingLicences: (names: string) => void) {
  const page = usePage()
  const untilBack = useUntilBack('已取消结算')

  async function objections(itemKeyList: string[], buyersId: string): Promise<string[] | undefined> {
    try {
      return (await untilBack(() => inTurn(() => checkPromoterCart({ itemKeyList, buyersId })))).data ?? []
    }
    catch (reason) {
      const missing = missingLicenceOf(reason)
      if (missing)
        tellMissingLicences(missing)
    }
  }

  /** Whether the server would take the ticked lines as they are. */
  async function passes(buyersId: string): Promise<boolean> {
    if (!await untilBack(cart.changesArrived))
      return false
    const keys = cart.data?.itemList.filter(ticks.isTicked).map(line => line.itemKey) ?? []
    if (!keys.length) {
      void $_msg('请选择结算商品！')
      return false
    }
    const changes = await objections(keys, buyersId)
    if (changes?.length === 0)
      return true
    if (changes)
      await page.dialog({ title: '商品变动', content: changes.join('\n'), confirmText: '确认', showCancel: false })
    await cart.refresh() // also after a refusal: another phone may have ordered what it shows
    return false
  }

  async function checkOut() {
    const customer = customerKey.value
    const buyersId = store.currentNaturalPerson?.buyersId
    if (!buyersId || !await passes(buyersId) || !await confirmOrganisation(page, untilBack, () => passes(buyersId)))
      return
    if (customer === customerKey.value)
      await page.open('pageNaturalPerson/car-list/order/submitShopOrderUp')
  }

  // When this fails or the user goes back, he has been told already.
  return () => void checkOut().catch(() => {})
}
