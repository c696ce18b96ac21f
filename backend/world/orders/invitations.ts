import type { Order } from './orders.ts'
import { sealOf } from '../../passwords.ts'

/** The web page on which the customer himself confirms or pays an order. */
export const invitationAddress = (origin: string, { orderId }: Order) => `${origin}/invitation/${orderId}?seal=${sealOf(orderId)}`
