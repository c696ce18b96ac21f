import type { additionOf } from './addition'
import type { GoodsToAdd } from '@/core/cart-pages'
import type { ShoppingCartItem } from '@/records/cart/cart'
import { batchAddItem, priceAddItem } from '@/api/cart/add-to-cart'
import { checkSettlement } from '@/api/cart/cart'
import { useCartAddition } from '@/components/goods/buying/cart-addition'
import { isOrderedAtOnce } from '@/components/goods/promotions'
import { $_msg } from '@/core/util/toast'

type Addition = Exclude<ReturnType<typeof additionOf>, { refusal: string }>

/** Where the goods are now: in the cart, or in that of a group buy, which is ordered at once. */
export type Added = 'cart' | { isExistSpecialProduct: string }

/** Gives nothing when the goods cannot be ordered from there; the user has been told. */
export function usePutIntoCart(tellMissingLicence: (licence: string) => void) {
  const add = useCartAddition(tellMissingLicence)

  return async (addition: Addition, goods: GoodsToAdd): Promise<Added | undefined> => {
    const isSame = ({ skuId, shoppingCartItemType: type }: ShoppingCartItem) =>
      skuId === goods.skuId && ['NORMAL', 'VALIDITY'].includes(type)
    if ('atPrice' in addition)
      return await add(() => priceAddItem({ itemList: [addition.atPrice] }), isSame) ? 'cart' : undefined

    const shoppingCartType = isOrderedAtOnce(goods.tagList) ? 'GROUP_ACTIVITY_CART' : 'NORMAL_CART'
    const send = () => batchAddItem({ itemList: [addition.atTodaysPrice], isSearchCart: '', shoppingCartType })
    if (shoppingCartType === 'NORMAL_CART')
      return await add(send, isSame) ? 'cart' : undefined

    // The cart of a group buy holds only what was put there last.
    if (!await add(send))
      return undefined
    const { isExistSpecialProduct, normalShoppingCartSkuMap } = (await checkSettlement({ shoppingCartType })).data
    if (!normalShoppingCartSkuMap?.NOT_PROXY_SCOPE?.length)
      return { isExistSpecialProduct }
    void $_msg('商品不在资质范围内')
  }
}
