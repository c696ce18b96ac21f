import { watch } from 'vue'
import { dialog } from '@/platform/dialogs/dialog'
import { usePage } from '../navigation'
import { userKey } from '../request/for-whom'
import { store } from '../store'

/**
 * For a page that fills the served customer's cart, orders from it or sends his goods back: what stands on it is for
 * him alone. Once another one is served, as on a page that a message has opened over it, or he can't be served any more, the
 * page says so and leads back. On a page that is opened while nobody is served, it is the first to be chosen.
 */
export function useLeaveOnCustomerChange() {
  const page = usePage()
  let customer = store.selectCustomer
  const user = userKey.value
  let isLeaving = false

  watch(() => [store.selectCustomer, page.shown.value], async () => {
    const present = store.selectCustomer
    customer ??= present
    // The end of a session closes the page by itself.
    const isOver = !present && user !== userKey.value
    if (isLeaving || isOver || !page.shown.value || present?.ettleAccountId === customer?.ettleAccountId)
      return
    isLeaving = true
    await dialog({
      title: present ? '服务的客户已更换' : '服务的客户已失效',
      content: `现在${present ? `服务的是“${present.buyersNm}”` : '没有服务的客户'}，而本页内容属于“${customer?.buyersNm}”。请返回后重新操作。`,
      confirmText: '返回',
      showCancel: false,
    })
    page.leave()
  }, { flush: 'sync' }) // before the calls that the change cuts off tell what has become of them
}
