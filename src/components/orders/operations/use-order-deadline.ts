import type { OrderHead } from '@/records/orders/order-list'
import { useRefreshAtEnd } from '@/core/time/countdown'
import { cancelOverdue, isOverdue } from './cancel-order'

type Waiting = Pick<OrderHead, 'orderId' | 'processStatCode' | 'paymentTime'>

/**
 * Cancels those of the shown orders that are not paid in time, and shows what has become of them; they may have been paid.
 * A list says by `upToDate` which of them the last reload has reached: the others show it when the user comes to them.
 */
export function useOrderDeadline(
  orders: () => readonly Waiting[],
  reload: () => Promise<unknown>,
  upToDate: () => readonly Waiting[] = orders,
) {
  /** The server has told that they wait no more. */
  const ended = new WeakSet<Waiting>()
  const unpaid = () => orders().filter(order =>
    order.processStatCode === 'WAIT_PAY' && (!ended.has(order) || upToDate().includes(order)))

  useRefreshAtEnd(() => unpaid().map(({ paymentTime }) => paymentTime), async () => {
    const outcomes = await Promise.allSettled(unpaid().filter(isOverdue).map(async (order) => {
      await cancelOverdue(order)
      ended.add(order)
    }))
    if (outcomes.some(({ status }) => status === 'fulfilled'))
      await reload()
  })
}
