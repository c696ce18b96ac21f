import type { SelectCustomer } from '@/records/customer'
import { events } from '../events'
import { hideLoading, showLoading } from '@/platform/loading'
import { $_api, servicePath } from '../api-paths'
import { $_http } from '../request/client'
import { store } from '../store'
import { $_msg } from '../util/toast'
import { rememberServed, selectBranch } from './served-customer'

/** The server refuses customers for whom nothing may be ordered now. */
async function checkCustomer({ buyersId, ettleAccountId }: SelectCustomer) {
  await $_http.get(servicePath('lht/customer/checkBuyersInfo'), { buyersId })
  await $_http.get($_api.getOrderApplyReturnSalesmanReceiveAddr, { buyersIdSearch: buyersId, ettleAccountIdSearch: ettleAccountId })
}

/** Moves the session on the server; undefined when it refuses. The caller has been told why. */
async function moveSession(customer: SelectCustomer) {
  try {
    await checkCustomer(customer)
  }
  catch {
    return undefined
  }
  return selectBranch(customer).catch(() => {
    events.emit('changeCustomer', 500)
    return undefined
  })
}

/**
 * From here on the salesman acts for this customer. False when the server refuses; the former customer then stays in
 * force. "changeCustomer" tells every open page of the outcome, "indexCustomerUpdate" the home tab.
 */
export async function switchCustomer(customer: SelectCustomer): Promise<boolean> {
  showLoading({ title: '', mask: true })
  const answer = await moveSession(customer)
  hideLoading()
  if (!answer)
    return false
  if (store.userInfo)
    rememberServed(store.userInfo, customer)
  store.changeSelectCustomer(customer)
  setTimeout(() => events.emit('indexCustomerUpdate'), 500)
  void $_msg('切换客户成功')
  events.emit('changeCustomer', answer.code)
  return true
}
