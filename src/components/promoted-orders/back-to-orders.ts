import { usePage } from '@/core/navigation'

/** Who looks at an order that he has just placed goes back to the list of orders, not to the submission. */
export function useBackToOrders() {
  const page = usePage()
  page.onBack(() => {
    const { backStatus } = page.query
    if (backStatus !== '1')
      return true
    void page.open('pageNaturalPerson/my-data/order/index', { backStatus })
    return false
  })
}
