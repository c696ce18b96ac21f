import type { UpdateInfo } from '@/records/app'
import type { Ref } from 'vue'
import { until } from '@vueuse/core'
import { $checkUpdate } from '@/api/update'
import { askForCustomer } from '@/core/session/ask-for-customer'
import { pageAddress } from '@/core/page-address'
import { pageStack } from '@/platform/pages'
import { storage } from '@/core/storage'

export const openUpgrade = (update: UpdateInfo) =>
  pageStack.open(pageAddress('pages/update-app/upgradePopup', { data: JSON.stringify(update) }))

/** Offers a new version of the app unless the user has skipped it. True when he is asked; a failed check offers nothing. */
const offersUpdate = () => new Promise<boolean>((resolve) => {
  $checkUpdate('FIRSTHOME', () => resolve(false), (update) => {
    const isNews = update.versionCode !== storage.get('upgradeVersion')
    if (isNews)
      void openUpgrade(update)
    resolve(isNews)
  }).catch(() => resolve(false))
})

/** What the salesman is asked when the home opens: first for the new version, else whom he serves. */
export async function greet(isInFront: Readonly<Ref<boolean>>): Promise<void> {
  if (await offersUpdate())
    return
  // A link may have opened a page over the home, or be about to: the home is in front until that page is there.
  await until(() => isInFront.value && pageStack.top.value?.shown.value).toBe(true)
  void askForCustomer()
}
