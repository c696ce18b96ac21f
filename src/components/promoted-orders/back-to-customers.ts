import { toCustomerCarts } from '@/components/promoters/customer-carts'
import { usePage } from '@/core/navigation'

/** The way back from an order that has just been placed leads to the customers, not through the order's pages. */
export function useBackToCustomers() {
  const page = usePage()
  page.onBack(() => {
    if (page.query.backStatus !== '1')
      return true
    void toCustomerCarts(page)
    return false
  })
}
