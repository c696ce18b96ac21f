import type { additionOf } from './addition'
import type { GoodsToAdd } from '@/core/cart-pages'
import type { ShoppingCartItem } from '@/records/cart/cart'
import type { CheckSettlementResult } from '@/records/cart/settlement-check'
import { batchAddItem, priceAddItem } from '@/api/cart/add-to-cart'
import { checkSettlement } from '@/api/cart/cart'
import { useCartAddition } from '@/components/goods/buying/cart-addition'
import { isOrderedAtOnce } from '@/components/goods/promotions'
import { tellBlockedGoods } from '@/components/settlement/blocked-goods'
import { usePage } from '@/core/navigation'
import { useUntilBack } from '@/core/sending/until-back'
import { $_msg } from '@/core/util/toast'

type Addition = Exclude<ReturnType<typeof additionOf>, { refusal: string }>

/** Where the goods are now: in the cart, or in that of a group buy, which is ordered at once. */
export type Added = 'cart' | { isExistSpecialProduct: string }

/** Said to who leaves before the order: he finds the goods of a group buy in no cart. */
const notJoined = '拼团订单未提交'

/** Gives nothing when the goods cannot be ordered from there; the user has been told. */
export function usePutIntoCart(tellMissingLicence: (licence: string) => void) {
  const page = usePage()
  const add = useCartAddition(tellMissingLicence)
  const untilBack = useUntilBack(notJoined)

  /**
   * Goods beyond the customer's share of a group buy cost the ordinary price. The salesman must have read that before he
   * orders them.
   */
  async function acceptsPrices(check: CheckSettlementResult): Promise<boolean> {
    let accepts = !check.normalShoppingCartSkuMap?.ACTIVE_STOCK?.length
    if (!accepts) {
      await tellBlockedGoods(page, check, {
        order: ['ACTIVE_STOCK'],
        specialText: '',
        remedy: () => ({ text: '调整', cancelText: '不调整', act: async () => accepts = true }),
      })
    }
    return accepts
  }

  return async (addition: Addition, goods: GoodsToAdd): Promise<Added | undefined> => {
    const isWanted = ({ skuId, shoppingCartItemType: type }: ShoppingCartItem) =>
      skuId === goods.skuId && ['NORMAL', 'VALIDITY'].includes(type)
    if ('atPrice' in addition)
      return await add(() => priceAddItem({ itemList: [addition.atPrice] }), { isWanted }) ? 'cart' : undefined

    const shoppingCartType = isOrderedAtOnce(goods.tagList) ? 'GROUP_ACTIVITY_CART' : 'NORMAL_CART'
    const send = () => batchAddItem({ itemList: [addition.atTodaysPrice], isSearchCart: '', shoppingCartType })
    if (shoppingCartType === 'NORMAL_CART')
      return await add(send, { isWanted }) ? 'cart' : undefined

    // The cart of a group buy holds only what was put there last.
    if (!await add(send, { elsewhere: () => notJoined }))
      return undefined
    const { data } = await untilBack(() => checkSettlement({ shoppingCartType }))
    if (data.normalShoppingCartSkuMap?.NOT_PROXY_SCOPE?.length)
      return void $_msg('商品不在资质范围内')
    if (await acceptsPrices(data))
      return { isExistSpecialProduct: data.isExistSpecialProduct }
  }
}
