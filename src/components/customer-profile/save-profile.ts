import type { BuyersDetailsChange } from '@/records/customers/customer-detail'
import { updateBuyersDetails } from '@/api/customers/customers'
import { $_msg } from '@/core/util/toast'
import { behindMask } from '@/platform/dialogs/loading'

/** Whether it worked; the user is told either way. */
export async function saveProfile(change: BuyersDetailsChange): Promise<boolean> {
  try {
    // Nobody leaves the customer before he can be loaded again.
    await behindMask(updateBuyersDetails(change))
    void $_msg('提交成功')
    return true
  }
  catch {
    return false
  }
}
