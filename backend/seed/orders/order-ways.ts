import type { PaymentWayCode, ProcessStatCode } from '../../../src/records/orders/order.ts'
import type { StepName } from '../../world/orders/order-steps.ts'
import type { Order } from '../../world/orders/orders.ts'
import type { Random } from '../random.ts'
import { advance, enter, firstState, record } from '../../world/orders/order-steps.ts'
import { lineCost } from '../../world/orders/costs.ts'
import { byNow, hour } from '../moments.ts'

/** Hours after its placing in which an order is usually confirmed, paid and so on. */
const usual: Record<
  StepName,
  number
> = { 'confirm': 0.3, 'pay': 0.6, 'start-invoicing': 1.5, 'invoice': 2, 'ship': 5, 'deliver': 26, 'receive': 30 }

/** Most orders ended well long ago. Writing their end down at once makes a world in a fraction of the time. */
function complete(order: Order) {
  const { created, orderId, orderNum, lines } = order
  const quantities = lines.map(line => line.quantity)
  const costs = lines.map((_, place) => lineCost(order, place))
  const time = created + usual.invoice * hour
  order.salesDocuments.push({ number: `${orderNum.slice(3)}01`, time, quantities, costs, freight: order.freight })
  order.parcels.push({
    packageId: `${orderId}-b1`,
    sent: created + usual.ship * hour,
    signed: created + usual.receive * hour,
    quantities,
    waybills: 1,
  })
  order.processStatCode = 'FINISH'
}

function abandon(order: Order, state: 'CANCEL' | 'CLOSED') {
  order.lines.forEach((line, place) =>
    Object.assign(line, { ended: line.quantity, endedCost: lineCost(order, place), endReason: '不想买了', taken: [] }))
  enter(order, state)
  record(order, state === 'CANCEL' ? '订单已取消：不想买了' : '订单已关闭：不想买了', '客户', byNow(order.created, hour))
}

/** Lets an order go its usual way as far as a state. */
export function bringTo(random: Random, order: Order, state: ProcessStatCode) {
  if (state === 'FINISH') return complete(order)
  if (state === 'CANCEL' || state === 'CLOSED') return abandon(order, state)
  const step = (name: StepName, share = 1, waybills = 1) =>
    advance(order, name, { share, waybills, time: byNow(order.created, usual[name] * hour) })

  enter(order, order.isOffline ? 'WAIT_SEND' : firstState(order.paymentWayCode), order.created)
  if (order.isOffline) step('invoice')
  if (order.processStatCode === state) return
  if (order.processStatCode === 'WAIT_APPROVE') step('confirm')
  if (order.processStatCode === 'WAIT_PAY') step('pay')
  if (state === 'SENDING') return step('ship', 0.5)
  if (state === 'SEND') {
    step('ship', 1, random.pick([1, 1, 1, 1, 2, 0]))
    if (random.chance(0.2)) step('deliver')
  }
}

/** Young orders stand anywhere on their way; old ones have ended. */
export function stateAt(random: Random, age: number, paymentWayCode: PaymentWayCode): ProcessStatCode {
  if (random.chance(0.04)) return paymentWayCode === 'CASH' ? 'CANCEL' : 'CLOSED'
  if (age > 9) return 'FINISH'
  if (age > 3) return random.pick(['SEND', 'SEND', 'FINISH'])
  if (age === 0 && random.chance(0.3)) return firstState(paymentWayCode)
  return random.pick(['WAIT_SEND', 'WAIT_SEND', 'SENDING', 'SEND'])
}

/** Of the orders that wait to be sent, some have been invoiced, others in part. */
export function invoiceSome(random: Random, order: Order) {
  const share = random.pick([0, 0, 0.5, 1])
  if (share && order.processStatCode === 'WAIT_SEND' && !order.isOffline)
    advance(order, 'invoice', { share, time: byNow(order.created, usual.invoice * hour) })
}
