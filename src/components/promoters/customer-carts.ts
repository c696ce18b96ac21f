import type { Page } from '@/core/navigation'
import { $reLaunch } from '@/core/navigation'
import { store } from '@/core/store'

/**
 * Opens the tab with the promoter's customers and their carts. Does nothing when the promoter has gone to another page
 * meanwhile.
 */
export const toCustomerCarts = (page: Page) => page.onceInFront(() => {
  store.setindexCurrent(2)
  return $reLaunch({ url: '/pages/tab-bar/index' })
})
