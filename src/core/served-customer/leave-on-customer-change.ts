import { watch } from 'vue'
import { dialog } from '@/platform/dialogs/dialog'
import { usePage } from '../navigation'
import { userKey } from '../request/for-whom'
import { store } from '../store'

/**
 * For a page that belongs to one customer, because it fills his cart, orders from it or sends his goods back. A message may open
 * other pages over it, and there the salesman may choose another customer. When he comes back, the page says so and closes. It also
 * closes when its customer can't be served any more. If nobody was served when it was opened, it belongs to the first who is chosen.
 */
export function useLeaveOnCustomerChange() {
  const page = usePage()
  let customer = store.selectCustomer
  const user = userKey.value
  let isLeaving = false

  watch(() => [store.selectCustomer, page.shown.value], async () => {
    const present = store.selectCustomer
    customer ??= present
    // The page closes anyway when the session has ended.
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
  }, { flush: 'sync' }) // The change also cuts off what the page is asking. This must be said before the page reacts to that.
}
