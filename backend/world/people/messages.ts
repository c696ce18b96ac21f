import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { subject } from '../subject.ts'
import { midnight } from '../time.ts'

/** Push client ids by loginId. */
export const pushClients = subject(() => new Map<string, string>())

/** What the messages that were read are about. */
export const readMessages = subject(() => new Set<string>())

/** The orders of the last three days whose news has not been read. */
export const unreadOrders = (world: World, orders: Order[]): Order[] =>
  orders.filter(order => order.created >= midnight(2) && ['WAIT_PAY', 'WAIT_SEND', 'SEND'].includes(order.processStatCode) && !world.of(readMessages).has(order.orderId))
