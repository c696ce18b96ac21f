import type { additionOf } from './addition'
import type { GoodsToAdd } from '@/core/cart-pages'
import { batchAddItem, priceAddItem } from '@/api/add-to-cart'
import { checkSettlement } from '@/api/cart'
import { $_msg } from '@/core/util/toast'

type Addition = Exclude<ReturnType<typeof additionOf>, { refusal: string }>

/** Where the goods are now: in the cart, or in that of a group buy, which is ordered at once. */
export type Added = 'cart' | { isExistSpecialProduct: string } | 'not to be ordered'

const isOrderedAtOnce = ({ tagList }: GoodsToAdd) =>
  tagList?.some(tag => tag.activityType === 'GROUP_ACTIVITY' && tag.settlementMethod === 'SETTLEMENT')

/** Rejects when the server refuses. */
export async function putIntoCart(addition: Addition, goods: GoodsToAdd): Promise<Added> {
  if ('atPrice' in addition) {
    await priceAddItem({ itemList: [addition.atPrice] })
    return 'cart'
  }
  const shoppingCartType = isOrderedAtOnce(goods) ? 'GROUP_ACTIVITY_CART' : 'NORMAL_CART'
  await batchAddItem({ itemList: [addition.atTodaysPrice], isSearchCart: '', shoppingCartType })
  if (shoppingCartType === 'NORMAL_CART')
    return 'cart'

  const { isExistSpecialProduct, normalShoppingCartSkuMap } = (await checkSettlement({ shoppingCartType })).data
  if (!normalShoppingCartSkuMap?.NOT_PROXY_SCOPE?.length)
    return { isExistSpecialProduct }
  void $_msg('商品不在资质范围内')
  return 'not to be ordered'
}
