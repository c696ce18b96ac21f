import type { ShoppingCartType } from '@/records/cart/cart'
import type { CheckSettlementResult } from '@/records/cart/settlement-check'
import { checkSettlement, findConventionFastOrder } from '@/api/cart/cart'
import { missingLicenceOf } from '@/core/request/answer-rules'
import { sideBySide } from '@/core/request/in-flight'
import { store } from '@/core/store'
import { $_msg } from '@/core/util/toast'

/**
 * What the server says to an order of the ticked lines. Nothing when the customer lacks a licence or has yet to agree to the
 * convention on electronic qualifications, or when nobody knows; the salesman has been told.
 */
export async function checkOrder(
  tellMissingLicences: (names: string) => void,
  cart?: { shoppingCartType: ShoppingCartType },
): Promise<CheckSettlementResult | undefined> {
  const buyersId = store.selectCustomer?.buyersId ?? ''
  try {
    const [check, convention] = await sideBySide(
      () => checkSettlement(cart),
      () => findConventionFastOrder({ buyersId }),
    )
    if (convention.data?.isNotification !== 'Y')
      return check.data
    void $_msg('客户未同意电子资质服务公约，请提示客户登录客户端同意公约后才能下单。')
  }
  catch (reason) {
    const missing = missingLicenceOf(reason)
    if (missing)
      tellMissingLicences(missing)
  }
}
