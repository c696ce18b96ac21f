/*
 * Turns sold lines into the cards and rankings of an organisation's business panel. The callers
 * choose the lines, and thereby the period; a comparison needs the lines of the earlier period as
 * well. Rankings group the lines by salesman, product or customer, sort the groups by one measure
 * and then format each group's figures. Amounts stay in fen until `scaled` makes a text and a unit
 * of them, so sorting and subtracting use the exact numbers.
 */
import type { BuyersRank, CountFigures, OrderTotals, ProductRank, SalesmanRank } from '../../../src/records/sales/business-panel.ts'
import type { Fen } from '../money.ts'
import type { World } from '../world.ts'
import type { SoldLine } from './sold-lines.ts'
import { yuan } from '../money.ts'
import { amountOf, buyersIn, groupBy, ordersIn, piecesIn, trendOf } from './sales-figures.ts'

/** Large amounts are told in 万: in the narrow columns of a ranking from ten thousand yuan on, on the cards from a million. */
function scaled(amount: Fen, from: Fen = 1_000_000): [text: string, unit: string] {
  // 2,500,000 fen are 25,000 yuan: divided by 10,000 they leave 250 fen, which `yuan` writes as
  // 2.5 yuan, shown with 万. The absolute value lets large decreases be shortened too.
  return Math.abs(amount) < from ? [yuan(amount), ''] : [yuan(amount / 10_000), '万']
}

/**
 * 100,000,000 fen are a million yuan.
 */
const onCard = (amount: Fen) => scaled(amount, 100_000_000)

const cashOf = (lines: SoldLine[]) => amountOf(lines.filter(({ order }) => order.paymentWayCode === 'CASH'))

export function orderTotals(now: SoldLine[], before: SoldLine[]): OrderTotals {
  // The order of the counting functions must match the names on the left.
  const [amount, cash, orders] = [amountOf, cashOf, ordersIn]
    .map(count => ({ now: count(now), change: count(now) - count(before), isUp: trendOf(count(now), count(before)) }))
  const [todayOrderAmount, todayUnit] = onCard(amount!.now)
  // The change gets its own unit: an amount may be told in 万 while its small change is told in
  // yuan.
  const [orderAmountDifference, amountDifferenceUnit] = onCard(amount!.change)
  const [todayOrderCashAmount, todayCashUnit] = onCard(cash!.now)
  const [orderCashAmountDifference, amountCashDifferenceUnit] = onCard(cash!.change)
  return {
    todayOrderCount: orders!.now,
    todayCountUnit: '',
    orderCountDifference: orders!.change,
    countDifferenceUnit: '',
    countIsUp: orders!.isUp,
    todayOrderAmount,
    todayUnit,
    orderAmountDifference,
    amountDifferenceUnit,
    amountIsUp: amount!.isUp,
    todayOrderCashAmount,
    todayCashUnit,
    orderCashAmountDifference,
    amountCashDifferenceUnit,
    cashAmountIsUp: cash!.isUp,
  }
}

/**
 * The difference is negative after a fall.
 */
export const countFigures = (now: number, before: number): CountFigures =>
  ({ todayCount: now, todayCountUnit: '', countDifference: now - before, countDifferenceUnit: '', isUp: trendOf(now, before) })

/** The groups of lines, those first of which most is told by the sort. */
function ranked(lines: SoldLine[], keyOf: (line: SoldLine) => string, measure: (lines: SoldLine[]) => number) {
  // Each group is measured once, before sorting. Groups of equal rank stay in the order in which
  // their first lines came.
  return [...groupBy(lines, keyOf)].map(([key, own]) => ({ key, own, rank: measure(own) })).sort((one, other) => other.rank - one.rank)
}

export function salesmanRanking({ salesmen }: World, lines: SoldLine[], sort?: string): SalesmanRank[] {
  // Any other sort, or none, ranks by the number of different customers.
  const measure = sort === 'amount' ? amountOf : sort === 'cash' ? cashOf : buyersIn
  return ranked(lines, line => line.order.salesmanId, measure).map(({ key, own }) => {
    const [orderAmount, unit] = scaled(amountOf(own))
    const [orderCashAmount, cashUnit] = scaled(cashOf(own))
    return {
      salesmanName: salesmen.find(({ salesmanId }) => salesmanId === key)?.salesmanName ?? '',
      buyersNum: buyersIn(own),
      buyersUnit: '',
      orderAmount,
      unit,
      orderCashAmount,
      cashUnit,
    }
  })
}

export const productRanking = ({ goods }: World, lines: SoldLine[], sort?: string): ProductRank[] =>
  ranked(lines, line => line.productId, sort === 'amount' ? amountOf : piecesIn).map(({ key, own }) => {
    // Each product sold must still be among the goods, since there is no fallback as there is for
    // a salesman's name.
    const { drugNm, spec } = goods.get(key)!
    const [totalAmount, unit] = scaled(amountOf(own))
    return { drugNm, spec, totalNum: piecesIn(own), countUnit: '', totalAmount, unit }
  })

/**
 * Cash is asked for with another word here than in the ranking of salesmen; anything else sorts by
 * the whole amount.
 */
export const buyersRanking = ({ customers }: World, lines: SoldLine[], sort?: string): (BuyersRank & { buyersId: string })[] =>
  ranked(lines, line => line.order.buyersId, sort === 'CASHAMOUNT' ? cashOf : amountOf).map(({ key, own }) => {
    const [productAmount, unit] = scaled(amountOf(own))
    const [productCashAmount, cashUnit] = scaled(cashOf(own))
    return { buyersId: key, buyersNm: customers.get(key)!.buyersNm, productAmount, unit, productCashAmount, cashUnit }
  })

/** In how many periods, the latest first, each has bought without a break. */
export function streaks(buyersIds: string[], linesOf: (back: number) => SoldLine[]): Map<string, number> {
  // Whoever bought nothing in the latest period gets no entry, not a zero.
  const counts = new Map<string, number>()
  let lasting = buyersIds
  // Ends once nobody is left, so `linesOf` must at some point return no lines for periods far
  // enough back. Someone who bought in periods 0 and 1 but not in 2 ends with 2, even if he bought
  // in 3.
  for (let back = 0; lasting.length; back++) {
    const bought = new Set(linesOf(back).map(line => line.order.buyersId))
    lasting = lasting.filter(buyersId => bought.has(buyersId))
    for (const buyersId of lasting) counts.set(buyersId, back + 1)
  }
  return counts
}
