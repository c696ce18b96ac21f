import type { OrderHead } from '@/records/orders/order-list'
import { useRefreshAtEnd } from '@/core/countdown'
import { quietly } from '@/core/request/quietly'
import { cancelOverdue, isOverdue } from './cancel-order'

type Waiting = Pick<OrderHead, 'orderId' | 'processStatCode' | 'paymentTime'>

/** Cancels those of the shown orders that are not paid in time, and shows what has become of them; they may have been paid. */
export function useOrderDeadline(orders: () => readonly Waiting[], reload: () => Promise<unknown>) {
  const unpaid = () => orders().filter(({ processStatCode }) => processStatCode === 'WAIT_PAY')

  useRefreshAtEnd(() => unpaid().map(({ paymentTime }) => paymentTime), async () => {
    const outcomes = await Promise.allSettled(unpaid().filter(isOverdue).map(cancelOverdue))
    if (outcomes.some(({ status }) => status === 'fulfilled'))
      await quietly(reload)
  })
}
