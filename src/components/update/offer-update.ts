import type { UpdateInfo } from '@/records/app/app'
import { $checkUpdate } from '@/api/app/update'
import { pageAddress } from '@/core/page-address'
import { storage } from '@/core/storage'
import { pageStack } from '@/platform/pages'

export const openUpgrade = (update: UpdateInfo) =>
  pageStack.open(pageAddress('pages/update-app/upgradePopup', { data: JSON.stringify(update) }))

/** Offers a new version of the app unless the user has skipped it. True when he is asked; a failed check offers nothing. */
export const offersUpdate = () => new Promise<boolean>((resolve) => {
  $checkUpdate('FIRSTHOME', () => resolve(false), (update) => {
    const isNews = update.versionCode !== storage.get('upgradeVersion')
    if (isNews)
      void openUpgrade(update)
    resolve(isNews)
  }).catch(() => resolve(false))
})
