import type { Ref } from 'vue'
import { until } from '@vueuse/core'
import { offersUpdate } from '@/components/update/offer-update'
import { askForCustomer } from '@/core/session/ask-for-customer'
import { pageStack } from '@/platform/pages'

/** What the salesman is asked when the home opens: first for the new version, else whom he serves. */
export async function greet(isInFront: Readonly<Ref<boolean>>): Promise<void> {
  if (await offersUpdate())
    return
  // A link may have opened a page over the home, or be about to: the home is in front until that page is there.
  await until(() => isInFront.value && pageStack.top.value?.shown.value).toBe(true)
  void askForCustomer()
}
