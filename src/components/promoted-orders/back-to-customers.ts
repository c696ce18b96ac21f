import { usePage } from '@/core/navigation'
import { store } from '@/core/store'

/** Who comes from an order that he has just placed goes back to his customers, not to the order. */
export function useBackToCustomers() {
  const page = usePage()
  page.onBack(() => {
    if (page.query.backStatus !== '1')
      return true
    store.setindexCurrent(2)
    void page.relaunch('pages/tab-bar/index')
    return false
  })
}
