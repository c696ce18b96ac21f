import type { DiscountPackage, DiscountPackageProduct } from '@/records/set-meal'
import { addPackageItem } from '@/api/add-to-cart'
import { disLoginMsg } from '@/core/login-prompt'
import { missingLicenceOf } from '@/core/request/answer-rules'
import { askForCustomer } from '@/core/session/ask-for-customer'
import { $_msg } from '@/core/util/toast'
import { hideLoading, showLoading } from '@/platform/loading'
import { isFixed } from './set-meal'

/** Puts so many sets into the served customer's cart. `refused` hears which licence he lacks, if that is the reason. */
export async function addSetMeal(meal: DiscountPackage, bought: DiscountPackageProduct[], sets: number, refused: (missing: string) => void): Promise<boolean> {
  if (!bought.length) {
    void $_msg('请选择商品')
    return false
  }
  if (!await disLoginMsg() || !await askForCustomer())
    return false
  showLoading({ mask: true })
  try {
    await addPackageItem({
      skuIdList: bought.map(({ skuId }) => skuId),
      itemType: isFixed(meal) ? 'FIX_DISCOUNT_PACKAGE' : 'COLLOCATE_DISCOUNT_PACKAGE',
      objId: meal.discountPackageId,
      quantity: sets,
    })
  }
  catch (reason) {
    // The user has been told of any other reason.
    const missing = missingLicenceOf(reason)
    if (missing)
      refused(missing)
    return false
  }
  finally {
    hideLoading()
  }
  void $_msg('加入购物车成功')
  return true
}
