import type { Customer } from '../../world/customers/customers.ts'
import type { Order } from '../../world/orders/orders.ts'
import { openAmount, pay } from '../../world/customers/dues.ts'
import { DAY, midnight } from '../../world/time.ts'

/** Days after their credit period in which these customers pay; the others are early. */
const late: Partial<Record<string, number>> = { b1005: 60, b1006: 45, b1026: 30 }

/** The customer pays for what was delivered: at once, or when the credit period ends. Late payers have only paid a third by then. */
export function payInTime(order: Order, { buyersId, creditDays }: Customer) {
  if (order.paymentWayCode !== 'CREDIT' || !creditDays)
    return pay(order, order.created + DAY / (order.paymentWayCode === 'PAY_DELIVERY' ? 1 : 24))
  const end = order.created + creditDays * DAY
  const delay = late[buyersId]
  if (delay && end < midnight()) pay(order, end, Math.floor(openAmount(order) / 3))
  const paid = end + (delay ?? -3) * DAY
  if (paid < midnight()) pay(order, paid)
}
