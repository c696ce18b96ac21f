import type { ShoppingCart, ShoppingCartItem } from '@/records/cart/cart'
import { useCart } from '@/components/cart/cart'
import { getSharedCart, showCartCount } from '@/core/cart-count'

/** What the salesman's customer has in his cart. */
export const useCustomerCart = (tellMissingLicences: (names: string) => void) =>
  useCart<ShoppingCart>({ load: getSharedCart, seen: showCartCount, tellMissingLicences })

export type Cart = ReturnType<typeof useCustomerCart>

/** The line or the goods of a set that a key names. */
export function lineAt({ itemList }: ShoppingCart, itemKey: string): ShoppingCartItem | undefined {
  const [own, part] = itemKey.split('|')
  const line = itemList.find(line => line.itemKey === own)
  return part ? line?.itemDetailList?.find(goods => goods.itemKey === part) : line
}
