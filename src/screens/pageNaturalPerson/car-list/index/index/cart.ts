/*
 * Ties the general cart to the customer whom the promoter serves. Loading, ticking, changing
 * quantities and removing lines differ only in the request they send: the answers all run through
 * `taken`, so the shown cart is replaced by what the server says. Quantities and removals go
 * through `cart.change` behind the page's mask, while ticks are handed to `useTicks` as plain
 * requests.
 */
import type { ResponseBody } from '@/records/app/page'
import type { PromoterCart, PromoterCartItem } from '@/records/promoters/promoter-cart'
import {
  getPromoterCart,
  removePromoterCartItems,
  updatePromoterCartAllSelected,
  updatePromoterCartQuantity,
  updatePromoterCartSelected,
} from '@/api/promoters/promoter-cart'
import { useCart } from '@/components/cart/cart'
import { useTicks } from '@/components/cart/ticks'
import { usePage } from '@/core/navigation'
import { store } from '@/core/store'

type ShownCart = PromoterCart & { itemList: PromoterCartItem[], invalidItemList: PromoterCartItem[] }

/** Every answer holds the whole cart. */
async function taken(request: Promise<ResponseBody<PromoterCart>>): Promise<ResponseBody<ShownCart>> {
  const answer = await request
  const { cartItemList, invalidCartItemList } = answer.data
  // Lists that are null or missing become empty, so that readers of `itemList` and
  // `invalidItemList` can filter and map without a check.
  return { ...answer, data: { ...answer.data, itemList: cartItemList ?? [], invalidItemList: invalidCartItemList ?? [] } }
}

/** What the promoter has put into the cart of the customer he serves, and what he can do with it. */
export function usePromoterCart(tellMissingLicences: (names: string) => void) {
  const { behindMask } = usePage()
  // A function, not a value: the id is read anew for each request, so it follows a change of
  // customer.
  const customer = () => ({ buyersId: store.currentNaturalPerson?.buyersId ?? '' })
  const cart = useCart<ShownCart>({
    load: () => taken(getPromoterCart(customer())),
    tellMissingLicences,
  })

  return {
    cart,
    ticks: useTicks(cart, {
      toggle: itemKey => taken(updatePromoterCartSelected({ itemKey, ...customer() })),
      setAll: isAllSelected => taken(updatePromoterCartAllSelected({ isAllSelected, ...customer() })),
    }),
    setQuantity: (itemKey: string, quantity: number) =>
      behindMask(cart.change(() => taken(updatePromoterCartQuantity({ itemKey, quantity, ...customer() })))),
    remove: (lines: PromoterCartItem[]) =>
      behindMask(cart.change(() => taken(removePromoterCartItems({ itemKeyList: lines.map(line => line.itemKey), ...customer() })))),
  }
}

export type PromoterCartActions = ReturnType<typeof usePromoterCart>
