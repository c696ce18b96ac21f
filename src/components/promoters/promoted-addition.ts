import type { PromotionOffer } from '@/records/promoters/promoted-goods'
import type { PromoterCustomer } from '@/records/promoters/promoter-cart'
import type { Page } from '@/core/navigation'
import { addPromoterCartItem, getPromoterCart } from '@/api/promoters/promoter-cart'
import { allChangesEnded } from '@/components/cart/cart'
import { askAfterLostAnswer } from '@/core/sending/lost-answer'
import { usePage } from '@/core/navigation'
import { forThisCustomer } from '@/core/request/for-whom'
import { useSendOnce } from '@/core/sending/send-once'
import { useUntilBack } from '@/core/sending/until-back'
import { store } from '@/core/store'
import { $_msg } from '@/core/util/toast'

const openCart = (page: Page) => page.open('pageNaturalPerson/car-list/index/index')

/**
 * Returns a function that serves another customer from now on, once all changes to the cart of the one before have arrived.
 * False when the user goes back before that.
 */
function useServing() {
  const untilBack = useUntilBack('购物车的修改仍在保存，请稍后再试', { backAfter: 0 })

  return async (customer: PromoterCustomer): Promise<boolean> => {
    const isSaved = await untilBack(allChangesEnded).then(() => true, () => false)
    if (isSaved)
      store.setNaturalPerson(customer)
    return isSaved
  }
}

/** Serves the customer from now on, and opens his cart. */
export function usePromoterCarts() {
  const page = usePage()
  const serve = useServing()
  return async (customer: PromoterCustomer) => {
    if (await serve(customer))
      await openCart(page)
  }
}

/** Adding adds up: whether it has arrived is seen in the cart, not tried out, and not before the server has had its time. */
export async function tellUnsureAddition(page: Page, { buyersId, buyersNm }: PromoterCustomer) {
  await askAfterLostAnswer(page, () => getPromoterCart({ buyersId }), () => false).catch(() => {})
  // Names the customer: the promoter may be looking at another one's cart by now.
  void $_msg(`为“${buyersNm}”加购时网络中断，请在购物车中确认商品是否已加入`, 3000)
}

/** Serves the customer from now on, and puts the goods into his cart, which opens then. True when it does. */
export function usePromotedAddition(tellMissingLicence: (names: string) => void) {
  const page = usePage()
  const serve = useServing()
  const sendOnce = useSendOnce()

  return async (customer: PromoterCustomer, { popularizeId, minBuyMultiple }: PromotionOffer): Promise<boolean> => {
    if (!await serve(customer))
      return false
    const openHisCart = forThisCustomer(openCart)
    const sent = await sendOnce(
      () => addPromoterCartItem({ objId: popularizeId, buyersId: customer.buyersId, quantity: minBuyMultiple || 1 }),
      { success: '加入成功！' },
    )
    if (sent.outcome === 'refused') {
      if (sent.missingLicence)
        tellMissingLicence(sent.missingLicence)
      return false
    }
    if (sent.outcome === 'unknown')
      await tellUnsureAddition(page, customer)
    // They no longer wait for a customer.
    store.setProductData(null)
    await openHisCart(page)
    return true
  }
}
