import type { OrderHead } from '@/records/orders/order-list'
import { useCountdown } from '@/core/countdown'
import { cancelOverdue } from './cancel-order'

type Waiting = Pick<OrderHead, 'orderId' | 'processStatCode' | 'paymentTime'>

/**
 * The milliseconds that the customer has left to pay or confirm. An order that is not paid by then is cancelled;
 * `changed` runs after that, also when the order turned out to have been paid.
 */
export const useOrderDeadline = (order: () => Waiting | undefined, changed: () => void) => useCountdown(
  () => {
    const { processStatCode, paymentTime } = order() ?? {}
    return processStatCode === 'WAIT_PAY' || processStatCode === 'WAIT_APPROVE' ? paymentTime : undefined
  },
  () => {
    const late = order()
    if (late?.processStatCode === 'WAIT_PAY')
      cancelOverdue(late).then(changed, () => {})
  },
)
