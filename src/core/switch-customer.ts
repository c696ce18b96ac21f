import type { SelectCustomer } from '@/records/customers/customer'
import { events } from './events'
import { usePage } from './navigation'
import { missingLicenceOf } from './request/answer-rules'
import { ask } from './client'
import { CallDropped, sideBySide } from './request/in-flight'
import { useUntilBack } from './sending/until-back'
import { shownToast } from '@/platform/dialogs/toast'
import { noteAccepted } from '@/platform/pages'
import { $_msg, mention } from './util/toast'
import { startServing } from './served-customer/announce'
import { readyToSwitch } from './served-customer/ready-to-switch'

/** The server refuses customers for whom nothing may be ordered now. */
async function passesChecks({ buyersId, ettleAccountId }: SelectCustomer): Promise<boolean> {
  const addresses = { buyersIdSearch: buyersId, ettleAccountIdSearch: ettleAccountId }
  try {
    await sideBySide(
      () => ask.get('lht/customer/checkBuyersInfo', { buyersId }),
      () => ask.get('returnedOrder/getOrderApplyReturnSalesmanReceiveAddr', addresses),
    )
    return true
  }
  catch (reason) {
    const missing = missingLicenceOf(reason)
    if (missing)
      void $_msg(`该客户资质不全：${missing}`)
    return false
  }
}

const notSwitched = '客户未切换'

/** Only the last choice counts: it ends an earlier one that is still being checked or announced. */
let lastChoice = new AbortController()

/**
 * Gives the function by which the salesman chooses the customer whom he serves from now on. False when the server refuses him or
 * does not answer, or when the salesman goes back meanwhile. The event "changeCustomer" tells every open page of the outcome,
 * "indexCustomerUpdate" the home tab.
 */
export function useCustomerSwitch() {
  const page = usePage()
  const untilBack = useUntilBack(notSwitched, { title: '', backAfter: 0 })

  /** Undefined when the server has never been told of him. */
  async function checkAndServe(customer: SelectCustomer, wayBack: AbortSignal) {
    lastChoice.abort(new CallDropped('cut off'))
    const choice = lastChoice = new AbortController()
    wayBack.addEventListener('abort', () => choice.abort(wayBack.reason))
    if (await passesChecks(customer) && await readyToSwitch(page, customer, choice.signal))
      return startServing(customer, choice.signal)
  }

  return async (customer: SelectCustomer): Promise<boolean> => {
    // That toast is about an earlier choice. Over this one it would mislead.
    if (shownToast.value?.title === notSwitched)
      shownToast.value = undefined
    const outcome = await untilBack(wayBack => checkAndServe(customer, wayBack)).catch(() => undefined)
    if (outcome === 'confirmed') {
      noteAccepted()
      setTimeout(() => events.emit('indexCustomerUpdate'), 500)
      // `mention` covers no other toast, such as why a change in the cart of the customer before him was refused.
      void mention(`切换客户成功\n${customer.buyersNm}`)
      events.emit('changeCustomer', 0)
      return true
    }
    if (outcome === 'unknown')
      void $_msg('网络异常，客户切换尚未确认')
    if (outcome === 'refused' || outcome === 'unknown')
      events.emit('changeCustomer', 500)
    return false
  }
}
