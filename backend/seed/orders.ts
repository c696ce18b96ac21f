/*
 * Builds a ledger of orders from 365 days ago up to today, oldest first. Each day gets a number of
 * moments, which are sorted; each moment then gets a customer, a payment way, a state and lines,
 * in that sequence, because the invoiced amounts depend on the state. Every draw comes from the
 * one random source passed in, so a draw that is added, dropped or moved changes all that follow
 * it.
 */
import type { PaymentWayCode, ProcessStatCode } from '../../src/records/order.ts'
import type { Customer } from '../world/customers.ts'
import type { Goods } from '../world/goods.ts'
import type { Order, OrderLine } from '../world/orders.ts'
import type { Random } from './random.ts'
import { mayBuy } from '../world/goods.ts'
import { dateText, midnight } from '../world/time.ts'
import { sellable } from './goods.ts'

const paymentWays: PaymentWayCode[] = ['CASH', 'CASH', 'CORPORATE_PAYMENT', 'PAY_DELIVERY', 'CREDIT', 'CREDIT']

/** Today's first orders. */
const underway: ProcessStatCode[] = ['WAIT_APPROVE', 'WAIT_PAY', 'WAIT_SEND', 'WAIT_SEND', 'SEND']

/** Young orders stand anywhere on their way; old ones have ended. */
function stateOf(random: Random, age: number, paymentWayCode: PaymentWayCode): ProcessStatCode {
  // Drawn before age is looked at, so an order of any age can be cancelled or closed.
  if (random.chance(0.04)) return random.pick(['CANCEL', 'CLOSED'])
  if (age > 9) return 'FINISH'
  if (age > 3) return random.pick(['SEND', 'SEND', 'FINISH'])
  // Only cash orders can wait for payment.
  if (age === 0 && random.chance(0.3)) return paymentWayCode === 'CASH' ? random.pick(['WAIT_APPROVE', 'WAIT_PAY']) : 'WAIT_APPROVE'
  return random.pick(['WAIT_SEND', 'WAIT_SEND', 'SEND'])
}

function linesOf(random: Random, assortment: Goods[], state: ProcessStatCode): OrderLine[] {
  // Rounding down later keeps invoiced pieces whole: a quantity of 15 at a share of 0.5 has 7
  // invoiced.
  const invoicedShare = state === 'WAIT_SEND' ? random.pick([0, 0, 0.5, 1]) : state === 'SEND' || state === 'FINISH' ? 1 : 0
  return random.some(assortment, random.between(1, 6)).map((goods) => {
    // Stays a multiple of what must be bought at once: with a multiple of 10 and a draw of 3,
    // cheap goods come to 150 pieces, others to 30.
    const quantity = goods.minBuyMultiple * random.between(1, 12) * (goods.price < 2000 ? 5 : 1)
    return {
      productId: goods.productId,
      batch: goods.lots[0]!.batch,
      quantity,
      invoiced: Math.floor(quantity * invoicedShare),
      price: Math.round(goods.price * (0.96 + random.next() * 0.06)),
      cost: goods.cost,
    }
  })
}

/** Within the working hours of a day; for today, no later than now. */
function momentOf(random: Random, age: number) {
  const opening = midnight(age) + 8.5 * 3_600_000
  const closing = age ? opening + 10 * 3_600_000 : Date.now()
  // Matters only early today: at 6:00 the opening at 8:30 is still ahead, so moments fall between
  // 3:00 and 6:00. On earlier days half of the time until closing is 9:15, and the opening wins.
  const start = Math.min(opening, midnight(age) + (closing - midnight(age)) / 2)
  return Math.floor(start + random.next() * (closing - start))
}

/** How many orders a day brings: fewer on weekends, more in winter, and slowly more over the year. */
function ordersOn(random: Random, age: number) {
  const date = new Date(midnight(age))
  const weekend = date.getDay() % 6 === 0 ? 0.4 : 1
  // January gives 1.25 and July 0.75.
  const winter = 1 + 0.25 * Math.cos(date.getMonth() / 6 * Math.PI)
  const growth = 1.15 - age / 365 * 0.4
  return Math.round(4.5 * weekend * winter * growth + random.next() * 2)
}

export function orders(random: Random, customers: Customer[], goods: Goods[]): Order[] {
  const buyers = customers.filter(customer => customer.approveStat === 'APPROVE_SUCCESS')
  const range = sellable(goods)
  // Every customer keeps to an assortment of his own, and some buy far more often than others.
  const assortments = new Map(buyers.map(customer => [customer, random.some(range.filter(entry => mayBuy(customer, entry)), random.between(12, 40))]))
  // These buyers are also among all buyers, so they are drawn in the other half of the cases too.
  const frequent = buyers.filter((_, index) => index % 4 === 0)
  // They have one salesman, who finds an order in every open state each day.
  const regulars = buyers.filter(customer => customer.salesmanIds.join() === 's1')

  const ledger: Order[] = []
  for (let age = 365; age >= 0; age--) {
    const day = dateText(midnight(age)).replaceAll('-', '')
    // Sorted before numbering, so that order numbers rise with time within a day. Today gets extra
    // moments, enough for each state in `underway`.
    const moments = Array.from({ length: ordersOn(random, age) + (age ? 0 : underway.length) }, () => momentOf(random, age)).sort((one, other) => one - other)
    moments.forEach((created, place) => {
      const state = age ? undefined : underway[place]
      const customer = state ? random.pick(regulars) : random.pick(random.chance(0.5) ? frequent : buyers)
      const paymentWayCode = state === 'WAIT_PAY' ? 'CASH' : random.pick(paymentWays)
      const processStatCode = state ?? stateOf(random, age, paymentWayCode)
      const lines = linesOf(random, assortments.get(customer)!, processStatCode)
      // The id counts through the whole ledger, while the number starts again at 0001 each day.
      ledger.push({
        orderId: `o${10001 + ledger.length}`,
        orderNum: `LHT${day}${String(place + 1).padStart(4, '0')}`,
        orgId: customer.orgId,
        buyersId: customer.buyersId,
        salesmanId: random.pick(customer.salesmanIds),
        created,
        processStatCode,
        paymentWayCode,
        isPayed: processStatCode === 'FINISH' || (paymentWayCode === 'CASH' && !['WAIT_APPROVE', 'WAIT_PAY', 'CANCEL'].includes(processStatCode)),
        isOffline: random.chance(0.15),
        lines,
        freight: lines.length === 1 ? 800 : 0,
        discount: random.chance(0.1) ? 1000 : 0,
        remark: random.chance(0.1) ? '请随货附上检验报告' : '',
        events: [],
      })
    })
  }
  return ledger
}
