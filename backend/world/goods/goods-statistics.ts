/*
 * Sums up an organisation's orders of one product over a chosen time frame. The frame becomes a
 * row of adjoining spans, salesOf flattens the order lines that count into sales, and within cuts
 * those down to a span. The same small counters then yield a single total, a series of points, or
 * one series per sales format. Nothing is stored, so each question walks through all orders again.
 */
import type {
  PkChannelSeries,
  PkSalesSummary,
  PkTimePoint,
  PkTimeSeries,
  SalesFormat,
  TimeFrame,
} from '../../../src/records/goods/goods-comparison.ts'
import type { Product } from './goods.ts'
import type { Order, OrderLine } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { sum } from '../money.ts'
import { counts } from '../orders/orders.ts'
import { dateText, DAY } from '../time.ts'

/**
 * from belongs to the span and until doesn't, so adjoining spans never share a sale.
 */
interface Span { label: string, from: number, until: number }

/** The start of a month; `back` months before this one. */
const monthStart = (back: number) => new Date(new Date().getFullYear(), new Date().getMonth() - back, 1).getTime()

/**
 * first tells how many months back the oldest span lies, and the row runs forward from there. In
 * July, months(5, 6) goes from February to July, and the last span ends on 1 August.
 */
const months = (first: number, count: number): Span[] => Array.from({ length: count }, (_, index) =>
  ({ label: dateText(monthStart(first - index)).slice(0, 7), from: monthStart(first - index), until: monthStart(first - index - 1) }))

function steps(from: number, width: number): Span[] {
  const spans: Span[] = []
  // The last step is the one that holds the present moment, so it may reach into the future.
  for (let start = from; start <= Date.now(); start += width)
    spans.push({ label: dateText(start).slice(5), from: start, until: start + width })
  return spans
}

/** The points on the time axis: days for a month, weeks for three, months for more. */
const spansOf: Record<TimeFrame, () => Span[]> = {
  MONTH: () => steps(monthStart(0), DAY),
  // Weeks are counted from the first of the month, whatever weekday that is. On 10 March the row
  // starts on 1 January and has 10 points.
  LAST_THREE_MONTH: () => steps(monthStart(2), 7 * DAY),
  LAST_SIX_MONTH: () => months(5, 6),
  // This is the previous calendar year, not the last twelve months: in March it starts 2 + 12 = 14
  // months back, in January of last year, and ends where this year begins.
  LAST_YEAR: () => months(new Date().getMonth() + 12, 12),
  // Unlike the year above, this one includes the running month.
  LAST_TWO_YEAR: () => months(23, 24),
}

type Sale = Pick<Order, 'created' | 'buyersId' | 'orderId'> & OrderLine

function salesOf({ orders }: World, orgId: string, { productId }: Product): Sale[] {
  // An order with the product on two lines gives two sales, which is why orders and buyers are
  // counted by distinct ids.
  return [...orders.values()].filter(order => order.orgId === orgId && counts(order)).flatMap(({ created, buyersId, orderId, lines }) =>
    lines.filter(line => line.productId === productId).map(line => ({ created, buyersId, orderId, ...line })))
}

const within = (sales: Sale[], { from, until }: Pick<Span, 'from' | 'until'>) =>
  sales.filter(({ created }) => from <= created && created < until)

/** "12,345.60" */
const amountText = (sales: Sale[]) =>
  (sum(sales, sale => sale.price * sale.quantity) / 100).toLocaleString('en-US', { minimumFractionDigits: 2 })
const pieces = (sales: Sale[]) => sum(sales, sale => sale.quantity)
const different = (sales: Sale[], field: 'buyersId' | 'orderId') => new Set(sales.map(sale => sale[field])).size

export interface Question { world: World, orgId: string, timeFrame: TimeFrame }

export function salesSummary({ world, orgId, timeFrame }: Question, product: Product): PkSalesSummary {
  const spans = spansOf[timeFrame]()
  // The spans adjoin, so the first start and the last end enclose the whole frame. Buyers are
  // distinct over all of it, so a buyer who ordered in two months counts once here but twice
  // across the points of salesByTime.
  const sales = within(salesOf(world, orgId, product), { from: spans[0]!.from, until: spans.at(-1)!.until })
  return {
    productId: product.productId,
    salesNumber: pieces(sales),
    salesAmount: amountText(sales),
    buyersNumber: different(sales, 'buyersId'),
    orderNumber: different(sales, 'orderId'),
  }
}

export function salesByTime({ world, orgId, timeFrame }: Question, product: Product): PkTimeSeries {
  const sales = salesOf(world, orgId, product)
  const statisticsList = spansOf[timeFrame]().map((span): PkTimePoint => {
    const part = within(sales, span)
    // orderNum holds pieces, while orderCount holds the number of orders.
    return {
      countTime: span.label,
      orderNum: pieces(part),
      orderCount: different(part, 'orderId'),
      buyersCount: different(part, 'buyersId'),
      orderAmount: amountText(part),
    }
  })
  return { productId: product.productId, drugNm: product.drugNm, statisticsList }
}

/** Where the goods go from this buyer: chains sell to patients in their own shops, companies to anybody, all others use them up. */
const formatOf = (buyerTypeCode?: string): SalesFormat => buyerTypeCode === '4' ? '分销' : buyerTypeCode === '3' ? '纯销' : '终端'

export function salesByFormat({ world, orgId, timeFrame }: Question, product: Product): PkChannelSeries {
  const sales = salesOf(world, orgId, product)
  return {
    productId: product.productId,
    drugNm: product.drugNm,
    salesChannelList: (['纯销', '分销', '终端'] as const).map((salesFormat) => {
      // A buyer who isn't among the customers has no type code and falls under 终端.
      const part = sales.filter(({ buyersId }) => formatOf(world.customers.get(buyersId)?.buyerTypeCode) === salesFormat)
      // A format without sales still gets its full row of points, so the three series share one
      // time axis.
      return {
        salesFormat,
        salesChannelList: spansOf[timeFrame]().map(span => ({ countTime: span.label, orderAmount: amountText(within(part, span)) })),
      }
    }),
  }
}

/**
 * Only the table's own keys pass; an inherited name such as toString would otherwise be accepted
 * and then called as a span maker.
 */
export const isTimeFrame = (code: unknown): code is TimeFrame => Object.hasOwn(spansOf, String(code))
