/*
 * Seeds the shortages of recent orders and changes these orders to match. Finished orders get a
 * shortage that has since been filled and stay as they are. Unpaid orders that wait for dispatch
 * get one of several outcomes in turn, and their first line loses the stock that is said to be
 * missing. Seeds that start later therefore see the altered orders.
 */
import type { Order, OrderLine } from '../../world/orders/orders.ts'
import type { Shortage } from '../../world/orders/out-of-stock.ts'
import { shortages } from '../../world/orders/out-of-stock.ts'
import { starts } from '../../world/subject.ts'
import { settle } from '../../world/orders/order-actions.ts'
import { openOf } from '../../world/orders/orders.ts'
import { endPieces } from '../../world/goods/stock.ts'
import { DAY, midnight } from '../../world/time.ts'
import { byNow } from '../moments.ts'
import { cycle } from '../random.ts'

const purchaser = '卢亦安'
const handled = (created: number, opinion: string) => ({ who: '销售内勤', time: byNow(created, DAY), opinion })
/**
 * The planned day is a plain sum and may lie ahead: five days for an order of yesterday is four
 * days from now.
 */
const planned = (created: number, days: number) => ({
  planned: created + days * DAY,
  byPurchasing: { who: purchaser, time: byNow(created, DAY / 4), opinion: '厂家排产中，到货后优先安排' },
})

/** What has become of lines that are still open, each in turn. */
const ways: ((created: number) => Pick<Shortage, 'state'> & Partial<Shortage>)[] = [
  () => ({ state: 0 }),
  created => ({ state: 0, ...planned(created, 5) }),
  created => ({ state: 1, bySales: handled(created, '货已到，等待开票') }),
  created => ({ state: 3, bySales: handled(created, '客户另行采购，暂不处理') }),
  created => ({ state: 4, bySales: handled(created, '厂家停产，缺货终止') }),
  created => ({ state: 0, lender: '江西沐溪医药有限公司', ...planned(created, 2) }),
]

/** The stock that a line has taken is what isn't missing. */
function lack(line: OrderLine) {
  // `missing` must be set before this runs. With 10 ordered and 4 missing, 6 stay in a single
  // entry that keeps the other fields of the first one taken; with all 10 missing, nothing is
  // taken and the line has no batch.
  const quantity = line.quantity - line.missing
  line.taken = quantity ? [{ ...line.taken[0]!, quantity }] : []
  line.lots = quantity ? [{ batch: line.batch, quantity }] : []
  if (!quantity) line.batch = ''
}

/** In the last weeks goods were short for some orders; for most of them they have come since. */
starts(shortages, (world) => {
  const own = [...world.orders.values()].filter(order => !order.isOffline && order.orgId === '1001' && order.created >= midnight(29))
  // Leaves out the state, so each caller has to add one.
  const note = (order: Order, place: number, quantity: number): Omit<Shortage, 'state'> =>
    ({ shortageId: `${order.orderNum.slice(3)}${place + 1}`, orderId: order.orderId, place, created: order.created, quantity, purchaser })

  const arrived = own.filter(order => order.processStatCode === 'FINISH').slice(0, 24).map((order): Shortage => {
    const { quantity, batch } = order.lines[0]!
    return {
      ...note(order, 0, quantity),
      state: 1,
      arrived: { quantity, batch },
      ...planned(order.created, 1),
      bySales: handled(order.created, '货已到，安排开票'),
    }
  })
  // A refund of what has been paid for is not to meet with a shortage.
  const waiting = own
    .filter(order => order.processStatCode === 'WAIT_SEND' && !order.isPayed && openOf(order, 0))
    .map((order, index): Shortage => {
      const line = order.lines[0]!
      // Comes first, because the shortage, `lack` and `endPieces` all work with this number.
      line.missing = openOf(order, 0)
      const shortage: Shortage = { ...note(order, 0, line.missing), ...cycle(ways, index)(order.created) }
      // Goods that have arrived are no longer missing. The line keeps its stock and batch, as
      // `lack` is skipped.
      if (shortage.state === 1) {
        shortage.arrived = { quantity: shortage.quantity, batch: line.batch }
        line.missing = 0
      }
      else { lack(line) }
      // The shortage ends here for good: the missing pieces are ended with a note, and the order
      // is settled only afterwards, when its line is up to date.
      if (shortage.state === 4) {
        endPieces(world, order, 0, line.missing, '商品缺货，已终止')
        settle(order)
      }
      return shortage
    })
  // Both lists are merged by date, oldest first.
  return [...arrived, ...waiting].sort((one, other) => one.created - other.created)
})
