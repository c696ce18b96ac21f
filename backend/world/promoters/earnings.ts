/*
 * Sums up what a promoter's orders bring, over months, days and settlement states. It works with
 * two lists of dated amounts: estimates, dated by when the order was created, and settlements,
 * dated by when they were paid. The same order can therefore count in one month as an estimate and
 * in a later one as paid. The caller picks the orders; nothing here filters them by promoter.
 */
import type {
  NaturalPersonInfo,
  PromoterOrderNumberVo,
  SettlementDetailCondition,
  SettlementDetailVo,
} from '../../../src/records/promoters/promoter-earnings.ts'
import type { Fen } from '../money.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { grouped, sum } from '../money.ts'
import { midnight, timeText, within } from '../time.ts'
import { commissionOf, settlements, settlementState } from './commission.ts'

interface Earning { time: number, amount: Fen }

/**
 * Uses the commission as it stands now, so a return also lowers the estimate of the past month in
 * which the order was created. Orders that bring nothing are left out.
 */
const estimates = (world: World, orders: Order[]): Earning[] =>
  orders.map(order => ({ time: order.created, amount: commissionOf(world, order) })).filter(({ amount }) => amount > 0)

function settled(world: World, orders: Order[]): Earning[] {
  const own = new Set(orders.map(order => order.orderId))
  return world.of(settlements).filter(({ orderId }) => own.has(orderId))
}

/**
 * Date carries a negative month into the year before: in January, a step back of 1 gives 1
 * December.
 */
const monthStart = (back = 0) => {
  const today = new Date()
  return new Date(today.getFullYear(), today.getMonth() - back, 1).getTime()
}

/**
 * The start is included and the end is not, so an amount at the very start of a month is not
 * counted for the month before as well.
 */
const between = (earnings: Earning[], from: number, to = Infinity) =>
  sum(earnings, ({ time, amount }) => time >= from && time < to ? amount : 0)

export const estimateOfMonth = (world: World, orders: Order[]) => grouped(between(estimates(world, orders), monthStart()))

export function earningsSummary(world: World, orders: Order[]): NaturalPersonInfo {
  const expected = estimates(world, orders)
  const paid = settled(world, orders)
  return {
    // What was settled before last month has been withdrawn.
    NotSettlementServiceAmount: grouped(between(paid, monthStart(1))),
    totalSettlementAmount: grouped(between(paid, 0)),
    todayEstimateServiceAmount: grouped(between(expected, midnight())),
    currentMonthEstimateServiceAmount: grouped(between(expected, monthStart())),
    lastMonthEstimateServiceAmount: grouped(between(expected, monthStart(1), monthStart())),
  }
}

/** Days or months with what they brought, the newest first. */
export function earningsByTime(
  world: World,
  orders: Order[],
  { earningsType = 'estimate', timeType = 'day', startTime, endTime }: Partial<SettlementDetailCondition>,
) {
  const isThen = within(padded(startTime), padded(endTime))
  // Both lists are cut to the period, whichever type is asked for, because the result carries both
  // totals.
  const [expected, paid] = [estimates(world, orders), settled(world, orders)]
    .map(all => all.filter(({ time }) => isThen(time))) as [Earning[], Earning[]]
  const amounts = new Map<string, Fen>()
  for (const { time, amount } of earningsType === 'estimate' ? expected : paid) {
    // The key is a full date in either case: 2024-03-05 stays as it is by day, and by month
    // 2024-03 is filled up to 2024-03-01.
    const day = timeText(time).slice(0, timeType === 'day' ? 10 : 7).padEnd(10, '-01')
    amounts.set(day, (amounts.get(day) ?? 0) + amount)
  }
  // The keys have year, month and day at fixed widths, so comparing them as text sorts them by
  // date.
  const records = [...amounts]
    .sort(([one], [other]) => other.localeCompare(one))
    .map(([day, amount]): SettlementDetailVo => earningsType === 'estimate'
      ? { orderCreateDate: `${day} 00:00:00`, estimateAmount: grouped(amount) }
      : { settlementTime: `${day} 00:00:00`, settlementAmount: grouped(amount) })
  return { records, totalEstimateAmount: grouped(between(expected, 0)), totalSettlementAmount: grouped(between(paid, 0)) }
}

/** The app writes months and days without leading zeros. */
const padded = (time = '') => time.replace(/-(\d)(?!\d)/g, '-0$1')

export function countBySettlement(world: World, orders: Order[]): PromoterOrderNumberVo {
  // Each order has exactly one settlement state. The count of orders waiting for payment is taken
  // separately, so those orders also appear in one of the other counts.
  const states = orders.map(order => settlementState(world, order))
  const inState = (wanted: typeof states[number]) => states.filter(state => state === wanted).length
  return {
    wailPayCounts: orders.filter(order => order.processStatCode === 'WAIT_PAY').length,
    waitSettleCount: inState('NO_SETTLEMENT'),
    partSettleCount: inState('PART_SETTLEMENT'),
    finishSettleCount: inState('FINISH_SETTLEMENT'),
    invalidCount: inState('INVALID'),
  }
}
