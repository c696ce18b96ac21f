import type { Page } from '@/core/navigation'
import { $reLaunch } from '@/core/navigation'
import { store } from '@/core/store'

/** The promoter's customers and their carts are a tab of the shell. Nothing is said of it to a shell that another page opens meanwhile. */
export const toCustomerCarts = (page: Page) => page.onceInFront(() => {
  store.setindexCurrent(2)
  return $reLaunch({ url: '/pages/tab-bar/index' })
})
