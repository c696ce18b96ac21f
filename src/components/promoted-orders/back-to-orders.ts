import { usePage } from '@/core/navigation'

/** From an order that the promoter has just placed, the way back leads to the list of orders, not to the page that submitted it. */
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
