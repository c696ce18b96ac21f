/*
 * Builds a customer's history of purchases and refunds and serves it in pages grouped by month.
 * Nothing is stored: entries are derived from the payments on his orders and from finished
 * after-sales cases, then merged by time. Filters apply before paging, and grouping comes after
 * it.
 */
import type { ConsumptionCondition, ConsumptionDetail, ConsumptionMonthVo } from '../../../src/records/customers/transaction.ts'
import type { Fen } from '../money.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { pageOf } from '../../answer.ts'
import { afterSales } from '../after-sales/after-sales-cases.ts'
import { fenOf, sum, yuan } from '../money.ts'
import { ordersBy } from '../orders/orders.ts'
import { paymentWayNames } from '../orders/payment-ways.ts'
import { timeText, within } from '../time.ts'

/** What was paid for one order, or given back for it; `refundNum` is the refund's number. */
interface Transaction {
  id: string
  type: '购买' | '退款'
  time: number
  /**
   * Not negative for a refund either; the type tells the direction.
   */
  amount: Fen
  order: Order
  refundNum?: string
  isOutsideApp: boolean
}

/** A customer's transactions, the newest first. */
export function transactionsOf(world: World, buyersId: string): Transaction[] {
  const payments = ordersBy(world, { buyersId }).flatMap(order =>
    order.payments.map(({ time, amount }, index): Transaction => {
      // The payment's position completes the number, so ids hold as long as payments are only
      // appended. The second payment of order ABC123 gets 1232 after its prefix.
      const number = `${order.orderNum.slice(3)}${index + 1}`
      // Money handed back outside the app is kept as a negative payment; here it becomes a refund
      // with the sign turned.
      return amount < 0
        ? { id: `TK${number}`, type: '退款', time, amount: -amount, order, refundNum: `TK${number}`, isOutsideApp: true }
        : { id: `ZF${number}`, type: '购买', time, amount, order, isOutsideApp: order.isOffline }
    }))
  // A case counts once it is finished, at the time of its last event, so it needs at least one.
  const refunds = world.of(afterSales)
    .filter(found => found.state === 'FINISH')
    .flatMap(({ caseId, caseNum, orderId, total, events }): Transaction[] => {
      const order = world.orders.get(orderId)!
      return order.buyersId === buyersId
        ? [{ id: caseId, type: '退款', time: events.at(-1)!.time, amount: total, order, refundNum: caseNum, isOutsideApp: order.isOffline }]
        : []
    })
  return [...payments, ...refunds].sort((one, other) => other.time - one.time)
}

/**
 * In the order of getDay, where 0 is Sunday.
 */
const weekDays = ['星期日', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六']

/**
 * A refund shows its number in the place where a purchase names its payment way.
 */
export const transactionRecord = ({ id, type, time, amount, order, refundNum, isOutsideApp }: Transaction): ConsumptionDetail => ({
  consumptionId: id,
  time: timeText(time),
  weekDay: weekDays[new Date(time).getDay()]!,
  type,
  orderNum: order.orderNum,
  orderId: order.orderId,
  amount: yuan(amount),
  paymentWayNm: refundNum ?? paymentWayNames[order.paymentWayCode],
  payType: isOutsideApp ? '5' : '1',
})

/**
 * The two sums stay apart; refunds are not taken off the purchases.
 */
export const amountsOf = (transactions: Transaction[]) => {
  const ofType = (type: Transaction['type']) => yuan(sum(transactions.filter(entry => entry.type === type), entry => entry.amount))
  return { paymentAmount: ofType('购买'), refundAmount: ofType('退款') }
}

/**
 * A bound of 0 is a real bound; only an absent or blank one falls back.
 */
const limit = (amount: ConsumptionCondition['startAmount'] | undefined, otherwise: number) =>
  amount === undefined || amount === null || amount === '' ? otherwise : fenOf(amount)

const monthOf = ({ time }: Transaction) => timeText(time).slice(0, 7)

/** A page of transactions by month. The month that was asked for comes first, even when nothing happened in it. */
export function transactionMonths(
  world: World,
  buyersId: string,
  { endTime = '', type, paymentWayId, startAmount, endAmount }: Partial<ConsumptionCondition>,
  page: { pageNum?: number, pageSize?: number },
) {
  const isThen = within('', endTime)
  const [least, most] = [limit(startAmount, 0), limit(endAmount, Infinity)]
  const found = transactionsOf(world, buyersId).filter(entry => isThen(entry.time)
    && (!type || entry.type === type)
    && (!paymentWayId || paymentWayId === `w-${entry.order.paymentWayCode}`)
    && entry.amount >= least && entry.amount <= most)
  // Pages count transactions, not months, so a month can be split between two pages.
  const shown = pageOf(found, page)
  const months = new Set(shown.records.map(monthOf))
  // Only on the first page, or the empty month would turn up again on each later one.
  if (endTime && shown.pageNum === 1) months.add(endTime.slice(0, 7))
  // A month's sums come from everything found, its list only from this page. With 15 entries in a
  // month and 10 to a page, both pages show the sums of all 15.
  const records = [...months].sort().reverse().map((time): ConsumptionMonthVo => ({
    time,
    ...amountsOf(found.filter(entry => monthOf(entry) === time)),
    consumptionDetailsVoList: shown.records.filter(entry => monthOf(entry) === time).map(transactionRecord),
  }))
  return { ...shown, records }
}
