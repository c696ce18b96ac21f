import type { ShoppingCart, ShoppingCartItem } from '@/records/cart/cart'
import { getCartV2 } from '@/api/cart/cart'
import { useCart } from '@/components/cart/cart'
import { showCartCount } from '@/core/cart-count'
import { $_msg } from '@/core/util/toast'
import { totalOf } from './amounts'

/** What the salesman's customer has in his cart. */
export const useCustomerCart = (tellMissingLicences: (names: string) => void) =>
  useCart<ShoppingCart>({ load: getCartV2, seen: showCartCount, tellMissingLicences })

export type Cart = ReturnType<typeof useCustomerCart>

/** Asks whether the cart still comes to what the salesman sees. If not, he sees it now and has been told. */
export async function stillCosts(cart: Cart): Promise<boolean> {
  const shown = cart.data && totalOf(cart.data)
  await cart.refresh()
  if (cart.failed || !cart.data)
    return false
  const isSame = totalOf(cart.data) === shown
  if (!isSame)
    void $_msg('购物车金额发生变化，已重新计算')
  return isSame
}

/** The line or the goods of a set that a key names. */
export function lineAt({ itemList }: ShoppingCart, itemKey: string): ShoppingCartItem | undefined {
  const [own, part] = itemKey.split('|')
  const line = itemList.find(line => line.itemKey === own)
  return part ? line?.itemDetailList?.find(goods => goods.itemKey === part) : line
}
