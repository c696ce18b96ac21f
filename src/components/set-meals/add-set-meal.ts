/*
 * Turns the goods chosen from a set meal into a single cart request and resolves with whether it
 * succeeded. An empty choice is turned down before anything else is asked.
 */
import type { DiscountPackage, DiscountPackageProduct } from '@/records/goods/set-meal'
import { addPackageItem } from '@/api/cart/add-to-cart'
import { useCartAddition } from '@/components/goods/buying/cart-addition'
import { disLoginMsg } from '@/core/session/login-prompt'
import { askForCustomer } from '@/core/served-customer/ask-for-customer'
import { $_msg } from '@/core/util/toast'
import { isFixed } from './set-meal'

/** Puts so many sets into the served customer's cart. `tellMissingLicence` hears which licence he lacks, if that is in the way. */
export function useSetMealAddition(tellMissingLicence: (names: string) => void) {
  const addToCart = useCartAddition(tellMissingLicence)

  return async (meal: DiscountPackage, bought: DiscountPackageProduct[], sets: number): Promise<boolean> => {
    if (!bought.length) {
      void $_msg('请选择商品')
      return false
    }
    // The order matters: the customer is asked for only after the login check has passed, and a
    // falsy answer from either ends here with no request sent.
    if (!await disLoginMsg() || !await askForCustomer())
      return false
    // The quantity counts sets, not pieces: 2 sets of a meal that holds 3 pieces of a product send
    // 2.
    const order = {
      skuIdList: bought.map(({ skuId }) => skuId),
      itemType: isFixed(meal) ? 'FIX_DISCOUNT_PACKAGE' : 'COLLOCATE_DISCOUNT_PACKAGE',
      objId: meal.discountPackageId,
      quantity: sets,
    } as const
    const isAdded = Boolean(await addToCart(() => addPackageItem(order), {
      isWanted: line => line.activityId === meal.discountPackageId,
      id: meal.discountPackageId,
    }))
    if (isAdded)
      void $_msg('加入购物车成功')
    return isAdded
  }
}
