import { until } from '@vueuse/core'
import { offersUpdate } from '@/components/update/offer-update'
import { askForCustomer } from '@/core/served-customer/ask-for-customer'
import { pageStack } from '@/platform/pages'

/** What the salesman is asked when the home opens: first for the new version, else whom he serves. */
export async function greet(isInFront: () => boolean): Promise<void> {
  if (await offersUpdate())
    return
  // The salesman may be busy in another tab. A page that a link has opened over the home is in front before it is there.
  await until(() => isInFront() && pageStack.top.value?.shown.value).toBe(true)
  void askForCustomer()
}
