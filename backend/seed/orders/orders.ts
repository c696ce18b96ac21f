import type { PaymentWayCode, ProcessStatCode } from '../../../src/records/orders/order.ts'
import type { Customer } from '../../world/customers/customers.ts'
import type { Product } from '../../world/goods/goods.ts'
import type { Order, OrderLine } from '../../world/orders/orders.ts'
import type { Random } from '../random.ts'
import { mayBuy } from '../../world/goods/goods.ts'
import { newLine, newOrder, orderNumber } from '../../world/orders/new-order.ts'
import { midnight } from '../../world/time.ts'
import { sellable } from '../goods/goods.ts'
import { byNow, hour } from '../moments.ts'
import { bringTo, invoiceSome, stateAt } from './order-ways.ts'
import { payInTime } from '../customers/payments.ts'

const paymentWays: PaymentWayCode[] = ['CASH', 'CASH', 'CORPORATE_PAYMENT', 'PAY_DELIVERY', 'CREDIT', 'CREDIT']

const allowed = ({ credit }: Customer, way: PaymentWayCode) => way === 'CREDIT' && !credit ? 'PAY_DELIVERY' : way

/** Today's first orders: one in every open state. */
const underway: { state: ProcessStatCode, paymentWayCode: PaymentWayCode }[] = [
  { state: 'WAIT_APPROVE', paymentWayCode: 'CORPORATE_PAYMENT' },
  { state: 'WAIT_PAY', paymentWayCode: 'CASH' },
  { state: 'WAIT_SEND', paymentWayCode: 'CASH' },
  { state: 'WAIT_SEND', paymentWayCode: 'PAY_DELIVERY' },
  { state: 'SENDING', paymentWayCode: 'CREDIT' },
  { state: 'SEND', paymentWayCode: 'CREDIT' },
]

/** The days before left some that have been paid but not yet invoiced. */
const left: typeof underway = [{ state: 'WAIT_SEND', paymentWayCode: 'CASH' }, { state: 'WAIT_SEND', paymentWayCode: 'CASH' }]

const certainOn = (age: number) => age === 0 ? underway : age < 8 ? left : []

const linesOf = (random: Random, assortment: Product[]): OrderLine[] => random.some(assortment, random.between(1, 6)).map((product) => {
  const quantity = product.minBuyMultiple * random.between(1, 12) * (product.price < 2000 ? 5 : 1)
  const { batch, batches } = product.lots[0]!
  const line = newLine(product, quantity, Math.round(product.price * (0.96 + random.next() * 0.06)))
  line.batch = batch
  line.lots.push({ batch, quantity })
  line.taken.push({ batchId: batches[0]!.batchId, quantity })
  return line
})

/** Within the working hours of a day. */
const momentOf = (random: Random, age: number) => byNow(midnight(age), (8.5 + random.next() * 10) * hour)

/**
 * How many orders a day brings: fewer on weekends, more in winter, and slowly more over the year.
 * Today counts as a Friday in December, whatever the calendar says: another number of orders would change all that is drawn after them.
 */
function ordersOn(random: Random, age: number) {
  const date = new Date(2026, 11, 25 - age)
  const weekend = date.getDay() % 6 === 0 ? 0.4 : 1
  const winter = 1 + 0.25 * Math.cos(date.getMonth() / 6 * Math.PI)
  const growth = 1.15 - age / 365 * 0.4
  return Math.round(4.5 * weekend * winter * growth + random.next() * 2)
}

/** Orders of the days from `oldest` to `newest`, counted back from today. */
export function orders(
  random: Random,
  customers: Customer[],
  goods: Product[],
  { oldest = 365, newest = 0, firstNumber = 10001 } = {},
): Order[] {
  const buyers = customers.filter(customer => customer.approveStat === 'APPROVE_SUCCESS')
  const range = sellable(goods)
  // Every customer keeps to an assortment of his own, and some buy far more often than others.
  const assortments = new Map(buyers.map(customer =>
    [customer, random.some(range.filter(entry => mayBuy(customer, entry)), random.between(12, 40))]))
  const frequent = buyers.filter((_, index) => index % 4 === 0)
  // They have one salesman, who finds an order in every open state each day.
  const regulars = buyers.filter(customer => customer.salesmanIds.join() === 's1')

  const ledger: Order[] = []
  for (let age = oldest; age >= newest; age--) {
    const moments = Array.from({ length: ordersOn(random, age) + certainOn(age).length }, () => momentOf(random, age))
      .sort((one, other) => one - other)
    moments.forEach((created, place) => {
      const known = certainOn(age)[place]
      const customer = random.pick(known || random.chance(0.45) ? regulars : random.chance(0.5) ? frequent : buyers)
      const paymentWayCode = allowed(customer, known?.paymentWayCode ?? random.pick(paymentWays))
      const lines = linesOf(random, assortments.get(customer)!)
      const order = newOrder(customer, {
        orderId: `o${firstNumber + ledger.length}`,
        orderNum: orderNumber(created, place + 1),
        salesmanId: random.pick(customer.salesmanIds),
        created,
        paymentWayCode,
        lines,
      })
      order.proxy = customer.proxies[0]
      if (!known && random.chance(0.2)) order.orderedBy = random.pick(['MASTER_ACCOUNT', 'BUYERS', 'BACK_ACCOUNT'])
      if (!known && random.chance(0.15)) order.isOffline = true
      if (lines.length === 1) order.freight = 800
      if (random.chance(0.1)) order.discount = 1000
      if (random.chance(0.06)) order.urgency = random.pick(['1', '2', '3', '4', '5'])
      if (random.chance(0.1)) order.remark = '请随货附上检验报告'
      bringTo(random, order, known?.state ?? stateAt(random, age, paymentWayCode))
      if (!known) invoiceSome(random, order)
      if (order.processStatCode === 'FINISH') payInTime(order, customer)
      ledger.push(order)
    })
  }
  return ledger
}
