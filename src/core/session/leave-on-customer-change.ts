import { watch } from 'vue'
import { dialog } from '@/platform/dialogs/dialog'
import { usePage } from '../navigation'
import { store } from '../store'

/**
 * For a page that fills the served customer's cart, orders from it or sends his goods back: what stands on it is for
 * him alone. Once another one is served, as another tab of the browser may have it, the page says so and leads back. On
 * a page that is opened while nobody is served, it is the first to be chosen.
 */
export function useLeaveOnCustomerChange() {
  const page = usePage()
  let customer = store.selectCustomer
  let isLeaving = false

  watch(() => [store.selectCustomer, page.shown.value], async () => {
    const present = store.selectCustomer
    customer ??= present
    if (isLeaving || !page.shown.value || !present || present.ettleAccountId === customer?.ettleAccountId)
      return
    isLeaving = true
    await dialog({
      title: '服务的客户已更换',
      content: `现在服务的是“${present.buyersNm}”，而本页内容属于“${customer?.buyersNm}”。请返回后重新操作。`,
      confirmText: '返回',
      showCancel: false,
    })
    page.leave()
  }, { flush: 'sync' }) // before the calls that the change cuts off tell what has become of them
}
