import type { SelectCustomer } from '@/records/customers/customer'
import type { Page } from '../navigation'
import { events } from '../events'
import { missingLicenceOf } from '../request/answer-rules'
import { $_http } from '../request/client'
import { $_msg, mention } from '../util/toast'
import { afterFormer } from './after-former'
import { isLastAnnounced, startServing } from './announce'

/** The server refuses customers for whom nothing may be ordered now. */
async function passesChecks({ buyersId, ettleAccountId }: SelectCustomer): Promise<boolean> {
  try {
    await $_http.get('lht/customer/checkBuyersInfo', { buyersId })
    await $_http.get('returnedOrder/getOrderApplyReturnSalesmanReceiveAddr', {
      buyersIdSearch: buyersId,
      ettleAccountIdSearch: ettleAccountId,
    })
    return true
  }
  catch (reason) {
    const missing = missingLicenceOf(reason)
    if (missing)
      void $_msg(`该客户资质不全：${missing}`)
    return false
  }
}

/** The last choice holds, also while a former one is still being checked or announced. */
let chosen: SelectCustomer

/** Undefined when the checks have failed, or when the user has left the page or chosen another customer elsewhere meanwhile. */
async function checkAndServe(page: Page, customer: SelectCustomer) {
  chosen = customer
  // Who goes back before the server has been asked no longer wants the change.
  const serve = () => startServing(customer, () => customer === chosen && !page.isClosed())
  if (await passesChecks(customer))
    return (isLastAnnounced(customer) ? serve() : afterFormer(page, serve)).catch(() => undefined)
}

/**
 * From here on the salesman acts for this customer. False when the server refuses or does not answer. "changeCustomer"
 * tells every open page of the outcome, "indexCustomerUpdate" the home tab.
 */
export async function switchCustomer(page: Page, customer: SelectCustomer): Promise<boolean> {
  const outcome = await page.behindMask(checkAndServe(page, customer), '')
  if (outcome === 'confirmed') {
    setTimeout(() => events.emit('indexCustomerUpdate'), 500)
    // What was typed for the former one may just have been refused.
    void mention('切换客户成功')
    events.emit('changeCustomer', 0)
    return true
  }
  if (outcome === 'unknown')
    void $_msg('网络异常，客户切换尚未确认')
  if (outcome)
    events.emit('changeCustomer', 500)
  return false
}
