/*
 * Counts the caller's own orders by state for the numbers on the order tabs.
 */
import type { OrderNumberVo } from '../../src/records/order-list.ts'
import type { ProcessStatCode } from '../../src/records/order.ts'
import { ok } from '../answer.ts'
import { family, ownOrders } from '../caller.ts'

export const orders = family()

orders.post('/lht/order/myPageOrderNumber', (c) => {
  const own = ownOrders(c)
  // Each count walks the same list, fetched once above, so the numbers of one answer agree with
  // each other. A state without orders gives 0.
  const inState = (state: ProcessStatCode) => own.filter(order => order.processStatCode === state).length
  return ok({
    unreviewedCount: inState('UNREVIEWED'),
    waitApproveCount: inState('WAIT_APPROVE'),
    waitPayCount: inState('WAIT_PAY'),
    waitSendCount: inState('WAIT_SEND'),
    sendCount: inState('SEND'),
    finishCount: inState('FINISH'),
  } satisfies OrderNumberVo)
})
