/*
 * Tells what the whole organisation sells, as figures compared with the period before and as
 * rankings. The sales routes start with sold, which checks the right, picks the organisation's
 * orders and returns a function that gives the lines of a period. The figures and two of the
 * rankings are registered from tables, so a new one of these needs just another row.
 */
import type { Context } from 'hono'
import type { FrameQuestion } from '../../../src/records/sales/business-panel.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { TimeFrame } from '../../../src/records/sales/sales-figures.ts'
import type { Env } from '../../caller.ts'
import type { SoldLine } from '../../world/sales/sold-lines.ts'
import type { World } from '../../world/world.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import {
  buyersRanking,
  countFigures,
  orderTotals,
  productRanking,
  salesmanRanking,
  streaks,
} from '../../world/sales/organisation-figures.ts'
import { buyersIn, goodsIn } from '../../world/sales/sales-figures.ts'
import { soldLines } from '../../world/sales/sold-lines.ts'
import { isTimeFrame, periodOf } from '../../world/sales/time-frames.ts'

/** What the whole organisation sells; not everybody may know. */
export const businessPanel = family()

/** The lines of a time frame, or of one of those before it. */
function sold(c: Context<Env>, frame?: string) {
  const { account, session } = caller(c)
  // Checked before any order is read, and the routes rely on it, as they make no check of their
  // own.
  if (!account.rights.includes('MicroScreen')) refuse('403', '您没有查看微大屏的权限')
  const world = c.get('world')
  const orders = [...world.orders.values()].filter(order => order.orgId === session.orgId)
  // The right and the orders are settled once, and each period is a further call: lines() gives
  // the current one, lines(1) the one before. An unknown or missing frame counts as TODAY.
  return (back = 0) => soldLines(world, orders, periodOf(isTimeFrame(frame) ? frame : 'TODAY', back))
}

const figures: [path: string, monthPath: string, tell: (now: SoldLine[], before: SoldLine[]) => object][] = [
  ['getOrderTotalInfo', 'getOrderMonthInfo', orderTotals],
  ['salesProductApp', 'salesMonthProductApp', (now, before) => countFigures(goodsIn(now), goodsIn(before))],
  ['salesBuyersNumberApp', 'salesMonthBuyersNumberApp', (now, before) => countFigures(buyersIn(now), buyersIn(before))],
]

for (const [path, monthPath, tell] of figures) {
  // Serves both paths of a row. The first takes its frame from the body; the second is fixed to
  // MONTH and does not read the body.
  const answer = (c: Context<Env>, frame?: TimeFrame) => {
    const lines = sold(c, frame)
    return ok(tell(lines(), lines(1)))
  }
  businessPanel.post(`/lht/app/workBench/${path}`, async c => answer(c, (await bodyOf<FrameQuestion>(c)).timeFrameCode))
  businessPanel.post(`/lht/app/workBench/${monthPath}`, c => answer(c, 'MONTH'))
}

interface Condition { timeFrameCode?: string, orderByType?: string, rankingType?: string }

const rankings: [path: string, rank: (world: World, lines: SoldLine[], sort?: string) => object[]][] = [
  ['salesmanOrderAmountPage', salesmanRanking],
  ['productStatisticsNumPage', productRanking],
]

for (const [path, rank] of rankings) {
  businessPanel.post(`/lht/app/workBench/${path}`, async (c) => {
    const query = await bodyOf<PageQuery<Condition>>(c)
    // Ranks all lines before paging, so places hold across pages.
    return ok(pageOf(rank(c.get('world'), sold(c, query.condition?.timeFrameCode)(), query.condition?.orderByType), query))
  })
}

businessPanel.post('/lht/app/workBench/pageBuyersRankingRecord', async (c) => {
  const query = await bodyOf<PageQuery<Condition>>(c)
  const lines = sold(c, query.condition?.timeFrameCode)
  const page = pageOf(buyersRanking(c.get('world'), lines(), query.condition?.rankingType), query)
  // Runs are worked out for the buyers of this page alone. streaks gets the function itself, not
  // its lines, so it can ask for earlier periods. The buyersId serves this lookup and is left out
  // of the answer.
  const numbers = streaks(page.records.map(({ buyersId }) => buyersId), lines)
  return ok({ ...page, records: page.records.map(({ buyersId, ...row }) => ({ ...row, number: numbers.get(buyersId) })) })
})
