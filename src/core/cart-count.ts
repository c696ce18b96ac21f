import type { ShoppingCart } from '@/records/cart/cart'
import { latestWins } from './lists/latest-wins'
import { ask } from './client'
import { apiVersion2 } from './request/headers'
import { customerKey } from './request/for-whom'
import { CallDropped } from './request/in-flight'
import { $isLogin } from './session/keys'
import { isPromoter } from './session/role'
import { store } from './store'

export const getCartV2 = () =>
  ask.get<ShoppingCart>('app/member/normalShoppingFlow/getCart', undefined, { ...apiVersion2, needsData: true })

const askCart = latestWins(getCartV2, $getCartNum)

/** The cart for a page that shows it, too: whichever of page and badge asks first, one answer serves both. */
export async function getSharedCart(): ReturnType<typeof getCartV2> {
  const customer = customerKey.value
  const cart = await askCart(undefined)
  if (!cart && customer !== customerKey.value)
    throw new CallDropped('outdated')
  return cart ?? getSharedCart()
}

/** Asks for the kinds of goods in the cart; the badge of the tab bar follows. */
export async function $getCartNum(): Promise<void> {
  if (!$isLogin())
    return
  try {
    const cart = await askCart(undefined)
    if (!cart)
      return
    showCartCount(cart.data)
  }
  catch (reason) {
    if (!(reason instanceof CallDropped))
      showCartCount({})
  }
}

/** The kinds of goods, as far as a badge has room. Promoters have a cart for each customer and so no badge. */
export function showCartCount({ allProductTypeTotalQuantity: count = 0 }: Partial<ShoppingCart>) {
  if ($isLogin() && !isPromoter())
    store.setTabBarBadge(count > 99 ? '99+' : count)
}
