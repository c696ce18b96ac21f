import { toCustomerCarts } from '@/components/promoters/customer-carts'
import { usePage } from '@/core/navigation'

/** Who comes from an order that he has just placed goes back to his customers, not to the order. */
export function useBackToCustomers() {
  const page = usePage()
  page.onBack(() => {
    if (page.query.backStatus !== '1')
      return true
    void toCustomerCarts(page)
    return false
  })
}
