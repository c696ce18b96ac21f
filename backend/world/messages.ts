import type { Order } from './orders.ts'
import type { World } from './world.ts'
import { midnight } from './time.ts'

/** The orders of the last three days whose news has not been read. */
export const unreadOrders = ({ readMessages }: World, orders: Order[]): Order[] =>
  orders.filter(order => order.created >= midnight(2) && ['WAIT_PAY', 'WAIT_SEND', 'SEND'].includes(order.processStatCode) && !readMessages.has(order.orderId))
