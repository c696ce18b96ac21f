import { until } from '@vueuse/core'
import { offersUpdate } from '@/components/update/offer-update'
import { askForCustomer } from '@/core/served-customer/ask-for-customer'
import { pageStack } from '@/platform/pages'

/** What the salesman is asked when the home opens: first for the new version, else whom he serves. */
export async function greet(isInFront: () => boolean): Promise<void> {
  if (await offersUpdate())
    return
  // Waits until the home is in front: the salesman may be in another tab, or on a page that a link has opened over the home.
  await until(() => isInFront() && pageStack.top.value?.shown.value).toBe(true)
  void askForCustomer()
}
