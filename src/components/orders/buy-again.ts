import type { OneOrder } from '@/api/orders'
import { buyAgain } from '@/api/cart'
import { missingLicenceOf } from '@/core/request/answer-rules'
import { askForCustomer } from '@/core/session/ask-for-customer'
import { $_msg } from '@/core/util/toast'
import { behindMask } from '@/platform/loading'

/** Puts the goods of an order into the served customer's cart. `refused` hears which licence he lacks, if that is the reason. */
export async function buyOrderAgain({ orderId }: OneOrder, refused: (missing: string) => void): Promise<boolean> {
  if (!await askForCustomer())
    return false
  try {
    await behindMask(buyAgain({ orderId }))
  }
  catch (reason) {
    const missing = missingLicenceOf(reason)
    if (missing)
      refused(missing)
    return false
  }
  await $_msg('添加成功！')
  return true
}
