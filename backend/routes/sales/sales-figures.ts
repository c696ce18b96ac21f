/*
 * Serves the signed-in salesman's sales as totals, trends and ranked tables. A handler turns the
 * time frame or year flag of the request into a period, fetches the sold lines of that period
 * through own, and hands them to the shared figure helpers. Amounts stay in fen until yuan formats
 * them for the answer. Paged routes find their condition inside a page query, while the routes for
 * totals read it as the body itself. The sales targets are the only state kept here; one route
 * writes them and the progress route reads them.
 */
import type { Context } from 'hono'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { AreaQuestion, SalesProgressVo } from '../../../src/records/sales/sales-figures.ts'
import type { Env } from '../../caller.ts'
import type { Period } from '../../world/sales/time-frames.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family, ownOrders } from '../../caller.ts'
import { fenOf, yuan } from '../../world/money.ts'
import {
  amountOf,
  areaRanking,
  buyerOf,
  buyersIn,
  channelRanking,
  countsOf,
  dailyTrend,
  daysOf,
  goodsIn,
  goodsRanking,
  groupBy,
  months,
  piecesIn,
  provinceOf,
  ranked,
  totalsOf,
  trendOf,
  yearGrowth,
} from '../../world/sales/sales-figures.ts'
import { soldLines } from '../../world/sales/sold-lines.ts'
import { isTimeFrame, periodOf, yearPeriod } from '../../world/sales/time-frames.ts'
import { subject } from '../../world/subject.ts'
import { midnight } from '../../world/time.ts'

/** The signed-in salesman's own sales. */
export const salesFigures = family()

/** What salesmen want to sell in a month, in yuan, by salesmanId. */
const targets = subject(() => new Map<string, number>())

/**
 * The sales handlers below get their lines through here, directly or by way of yearOf, so none of
 * them reaches beyond the caller's own orders.
 */
const own = (c: Context<Env>, period: Period) => soldLines(c.get('world'), ownOrders(c), period)

interface Condition { timeFrameCode?: string, isYear?: string, productCode?: string, provinceId?: string, customerTypeId?: string }

/**
 * For the paged routes. A query without a condition gets an empty one, so the handlers can read
 * its fields and fall back to their defaults.
 */
async function asked(c: Context<Env>) {
  const query = await bodyOf<PageQuery<Condition>>(c)
  return { query, condition: query.condition ?? {} }
}

/**
 * A missing or unknown code counts as today instead of failing.
 */
const frameOf = (code?: string) => isTimeFrame(code) ? code : 'TODAY'

salesFigures.post('/lht/app/analysis/salesProgressAnalysis', (c) => {
  // The amounts come back in the order of the frames, so both lists must be changed together.
  const [month, today, yesterday] = (['MONTH', 'TODAY', 'YESTERDAY'] as const).map(frame => amountOf(own(c, periodOf(frame))))
  const target = c.get('world').of(targets).get(caller(c).account.salesmanId)
  // The month is in fen and the target in yuan, so their quotient is already a percentage:
  // 5,000,000 fen against 100,000 yuan gives 50. Without a target the rate is 0, which also avoids
  // a division by undefined.
  return ok({
    monthSales: yuan(month!),
    completionRate: target ? Number((month! / target).toFixed(2)) : 0,
    salesTarget: target ? yuan(target * 100) : undefined,
    todaySales: yuan(today!),
    isUp: trendOf(today!, yesterday!),
    salesDifference: yuan(today! - yesterday!),
  } satisfies SalesProgressVo)
})

salesFigures.get('/lht/app/analysis/updateSalesmanSalesTarget', (c) => {
  // The target is stored in yuan, hence the division; salesProgressAnalysis multiplies by 100
  // again before formatting it.
  const target = fenOf(c.req.query('salesTarget') ?? '') / 100
  // The negated comparison also refuses NaN, which a plain target <= 0 would let through.
  if (!(target > 0)) refuse('1', '本月任务必须大于0')
  c.get('world').of(targets).set(caller(c).account.salesmanId, target)
  return ok()
})

salesFigures.post('/lht/app/analysis/getAnalysisOrderInfo', async (c) => {
  const frame = frameOf((await bodyOf<Condition>(c)).timeFrameCode)
  // The same frame is read twice, the second time one step back, to give countsOf something to
  // compare with.
  return ok(countsOf(own(c, periodOf(frame)), own(c, periodOf(frame, 1))))
})

// Infinity leaves the end open, so sales up to the moment of the request are included.
salesFigures.post('/lht/app/analysis/salesmanAnalysisOrderDetail', c => ok(dailyTrend(own(c, { from: midnight(14), until: Infinity }))))

salesFigures.post('/lht/app/analysis/pageMySalesGoods', async (c) => {
  const { query, condition } = await asked(c)
  const { goods } = c.get('world')
  // Grouping and ranking run over all lines before pageOf cuts out a page; otherwise each page
  // would have a ranking of its own. The field orderNum holds pieces, not a number of orders.
  return ok(pageOf(
    ranked(groupBy(own(c, periodOf(frameOf(condition.timeFrameCode))), line => line.productId)).map(([productId, sold]) => ({
      productNm: goods.get(productId)!.drugNm,
      orderNum: piecesIn(sold),
      orderAmount: yuan(amountOf(sold)),
      buyersCount: buyersIn(sold),
    })),
    query,
  ))
})

salesFigures.post('/lht/app/analysis/pageMySalesCustomers', async (c) => {
  const { query, condition } = await asked(c)
  const { customers } = c.get('world')
  // Groups by the buyer of the order, since a line itself is about a product. Here productCount
  // comes from goodsIn and orderNum from piecesIn, so ten pieces of one product give 1 and 10.
  return ok(pageOf(
    ranked(groupBy(own(c, periodOf(frameOf(condition.timeFrameCode))), line => line.order.buyersId)).map(([buyersId, sold]) => ({
      buyersNm: customers.get(buyersId)!.buyersNm,
      orderAmount: yuan(amountOf(sold)),
      orderNum: piecesIn(sold),
      productCount: goodsIn(sold),
    })),
    query,
  ))
})

salesFigures.post('/lht/app/analysis/salesmanAnalysisOrderYear', async (c) => {
  const { from, until } = yearPeriod((await bodyOf<Condition>(c)).isYear)
  const year = new Date(from).getFullYear()
  // Starts on 1 January of the year before, because month 0 is January: for 2024 the lines begin
  // in January 2023. The year is passed on so that months can tell the two years apart.
  return ok(months(own(c, { from: new Date(year - 1, 0).getTime(), until }), year))
})

salesFigures.post('/lht/app/analysis/salesmanAnalysisOrderYearAll', async (c) => {
  const period = yearPeriod((await bodyOf<Condition>(c)).isYear)
  // As much of last year as has passed of this one.
  const before = [period.from, Math.min(period.until, Date.now())].map((time) => {
    // A period that is still running is cut at now, so that a part of this year is not compared
    // with the whole of last year. setFullYear returns the new time in milliseconds, which makes
    // the result a pair of numbers. A 29 February turns into 1 March, as the year before has no
    // such day.
    const date = new Date(time)
    return date.setFullYear(date.getFullYear() - 1)
  })
  const lines = own(c, period)
  return ok({ orderAmount: yuan(amountOf(lines)), yearOnYearGrowth: yearGrowth(lines, own(c, { from: before[0]!, until: before[1]! })) })
})

salesFigures.post('/lht/app/analysis/salesmanAnalysisOrderYearDay', async (c) => {
  const { year, month } = await bodyOf<{ year: string, month: string }>(c)
  // The month arrives counted from 1, while Date counts from 0. For December, start(1) passes
  // month 12, which Date rolls over to 1 January of the next year, so the end needs no special
  // case.
  const start = (later: number) => new Date(Number(year), Number(month) - 1 + later).getTime()
  return ok(daysOf(own(c, { from: start(0), until: start(1) })))
})

const yearOf = (c: Context<Env>, { isYear }: Condition) => own(c, yearPeriod(isYear))

salesFigures.post('/lht/app/analysis/pageYearGoodsSales', async (c) => {
  const { query, condition } = await asked(c)
  return ok(pageOf(goodsRanking(c.get('world'), yearOf(c, condition)), query))
})

const summary = (lines: ReturnType<typeof own>) => ok({ orderAmount: yuan(amountOf(lines)), orderNum: piecesIn(lines) })

salesFigures.post('/lht/app/analysis/salesmanAnalysisOrderAll', async c => summary(yearOf(c, await bodyOf<Condition>(c))))

/**
 * The condition carries a product code and the lines carry a product id, so each line is looked up
 * in the goods. The detail table and its total both use this filter and therefore cover the same
 * lines.
 */
const ofProduct = (c: Context<Env>, condition: Condition) =>
  yearOf(c, condition).filter(line => c.get('world').goods.get(line.productId)!.productCode === condition.productCode)

salesFigures.post('/lht/app/analysis/salesmanProductDetailPage', async (c) => {
  const { query, condition } = await asked(c)
  const { customers } = c.get('world')
  return ok(pageOf(ranked(groupBy(ofProduct(c, condition), line => line.order.buyersId)).map(([buyersId, sold]) =>
    ({ buyersNm: customers.get(buyersId)!.buyersNm, orderAmount: yuan(amountOf(sold)), orderNum: piecesIn(sold) })), query))
})

salesFigures.post('/lht/app/analysis/salesmanProductDetailPageAll', async c => summary(ofProduct(c, await bodyOf<Condition>(c))))

salesFigures.post('/lht/app/analysis/pageYearAreaSales', async (c) => {
  const { query, condition } = await asked(c)
  return ok(pageOf(areaRanking(c.get('world'), yearOf(c, condition)), query))
})

salesFigures.post('/lht/app/analysis/yearAreaSalesTotal', async (c) => {
  // What remains after the area fields are taken out is the year condition for yearOf.
  const { provinceIds, provinceId, isProvince, isDistrict, ...year } = await bodyOf<AreaQuestion>(c)
  const world = c.get('world')
  // provinceIds takes precedence over provinceId, and both are split at commas, so a single id is
  // a list of one. Comparing whole entries keeps one id from matching inside a longer one. Without
  // either, all lines stay.
  const within = yearOf(c, year)
    .filter(line => !(provinceIds ?? provinceId) || (provinceIds ?? provinceId)!.split(',').includes(provinceOf(world, line)))
  // The others are those who are in no row of the table.
  const isOther = (line: typeof within[number]) => isDistrict === 'Y' ? !buyerOf(world, line).district : !provinceOf(world, line)
  // The remainder is chosen after the province filter, so a question for one province with
  // isDistrict gives the buyers there who have no district. If both flags are set, isDistrict
  // decides.
  return ok(totalsOf(isProvince === 'Y' || isDistrict === 'Y' ? within.filter(isOther) : within))
})

salesFigures.post('/lht/app/analysis/salesmanAreaOrderPageDetail', async (c) => {
  const { query, condition } = await asked(c)
  const world = c.get('world')
  const inProvince = yearOf(c, condition).filter(line => provinceOf(world, line) === condition.provinceId)
  // Lines of buyers without a district share one group, so the rows still make up the whole
  // province.
  return ok(pageOf(
    ranked(groupBy(inProvince, line => buyerOf(world, line).district)).map(([district, sold]) => ({ district, ...totalsOf(sold) })),
    query,
  ))
})

salesFigures.post('/lht/app/analysis/pageYearChannelSales', async (c) => {
  const { query, condition } = await asked(c)
  return ok(pageOf(channelRanking(c.get('world'), yearOf(c, condition)), query))
})

salesFigures.post('/lht/app/analysis/yearChannelSalesTotal', async c => summary(yearOf(c, await bodyOf<Condition>(c))))

/**
 * The customerTypeId of the question is compared with the buyer's buyerTypeCode. The goods table
 * of a channel and its total share this filter.
 */
const ofChannel = (c: Context<Env>, condition: Condition) =>
  yearOf(c, condition).filter(line => buyerOf(c.get('world'), line).buyerTypeCode === condition.customerTypeId)

salesFigures.post('/lht/app/analysis/salesmanCustomerTypeDetailPage', async (c) => {
  const { query, condition } = await asked(c)
  return ok(pageOf(goodsRanking(c.get('world'), ofChannel(c, condition)), query))
})

salesFigures.post('/lht/app/analysis/salesmanCustomerTypeDetailPageAll', async c => summary(ofChannel(c, await bodyOf<Condition>(c))))
