import type { Order } from './orders.ts'
import type { World } from './world.ts'
import { midnight } from './time.ts'

/** The orders of the last three days whose news the salesman has not read. */
export const unreadOrders = ({ orders, readMessages }: World, orgId: string, salesmanId: string): Order[] =>
  [...orders.values()].filter(order => order.orgId === orgId && order.salesmanId === salesmanId
    && order.created >= midnight(2) && ['WAIT_PAY', 'WAIT_SEND', 'SEND'].includes(order.processStatCode) && !readMessages.has(order.orderId))
