import type { ShoppingCartItem } from '@/records/cart/cart'
import { hasRole } from '@/core/session/role'
import { storage } from '@/core/storage'

/** Whether the salesman may put gifts under this line. */
export const takesGifts = ({ isAccessoryMainProduct }: ShoppingCartItem) =>
  isAccessoryMainProduct === 'Y' && hasRole({ role: 'CartAppointProduct', page: 'lhtAppCart' })

export const giftsOf = ({ itemDetailList }: ShoppingCartItem) =>
  itemDetailList?.filter(goods => goods.shoppingCartItemType === 'APPOINT_PRESENT') ?? []

/** The other gifts of the same product that have another price or lot. */
export const similarGifts = (gifts: ShoppingCartItem[], gift: ShoppingCartItem) => gifts.filter(other =>
  other.productCode === gift.productCode && (other.originalUnitPrice !== gift.originalUnitPrice || other.batch !== gift.batch))

/** Tells the gift page which line it is about, and which of its gifts is changed, if one is. */
export function handOver(line: ShoppingCartItem, gift?: ShoppingCartItem) {
  const gifts = giftsOf(line)
  storage.set('current_affiliated_info', {
    itemKey: line.itemKey,
    productId: line.productId,
    currentProduct: gift,
    similarProducts: gift ? similarGifts(gifts, gift) : gifts,
  })
}
