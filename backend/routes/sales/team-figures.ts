/*
 * Shows leaders what their teams have sold, as a summary, a trend and tables by salesman, product
 * and customer. The sales routes pass through soldBy, which finds the team with teamAsked and
 * thereby refuses teams the caller doesn't lead, then collects the lines of its members. The
 * figure helpers count them, and totals gives the tables and the overall sum the same fields. The
 * salesTeam route alone also answers callers who lead no team.
 */
import type { Context } from 'hono'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { AnalysisTeamVo, SalesTeamVo, TeamSalesmanSalesVo } from '../../../src/records/sales/team-figures.ts'
import type { Env } from '../../caller.ts'
import type { Period } from '../../world/sales/time-frames.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { yuan } from '../../world/money.ts'
import { amountOf, buyersIn, countsOf, dailyTrend, goodsIn, groupBy, ordersIn, piecesIn, ranked } from '../../world/sales/sales-figures.ts'
import { soldByStaff } from '../../world/sales/sold-lines.ts'
import { isTimeFrame, periodOf } from '../../world/sales/time-frames.ts'
import { membersOf, teamsUnder } from '../../world/people/teams.ts'
import { midnight } from '../../world/time.ts'

/** What a team has sold; only its leader learns it, and whoever leads a team above it. */
export const teamFigures = family()

interface Condition { teamId?: string, timeFrameCode?: string }

function ownTeams(c: Context<Env>) {
  return teamsUnder(c.get('world'), caller(c).account.salesmanId)
}

/**
 * Searching only the caller's own teams is the permission check: a foreign teamId is simply not
 * found and is refused. Without a teamId the first team is taken, and a caller without teams is
 * refused as well.
 */
const teamAsked = (c: Context<Env>, { teamId }: Condition) =>
  ownTeams(c).find(team => !teamId || team.teamId === teamId) ?? refuse('403', '您不是该团队的负责人')

/** Only orders that the team's salesmen have entered for customers. Those of a member who has left count until he left. */
function soldBy(c: Context<Env>, condition: Condition, period: Period) {
  const world = c.get('world')
  const { teamId } = teamAsked(c, condition)
  // Present members count for the whole period. For one who has left this team, the end moves
  // forward to the time he left: in a period from the 1st to the 30th, leaving on the 10th keeps
  // only sales before that moment. If he left before the period began, its end lies before its
  // start and nothing remains.
  return [
    ...soldByStaff(world, membersOf(world, teamId).map(salesman => salesman.salesmanId), period),
    ...world.salesmen.flatMap(({ salesmanId, left }) =>
      left?.teamId === teamId ? soldByStaff(world, [salesmanId], { ...period, until: Math.min(period.until, left.time) }) : []),
  ]
}

/**
 * The parameter back shifts the frame into the past; 1 gives the period to compare with. An
 * unknown frame counts as today.
 */
const periodAsked = ({ timeFrameCode }: Condition, back = 0) => periodOf(isTimeFrame(timeFrameCode) ? timeFrameCode : 'TODAY', back)

teamFigures.post('/lht/app/analysis/salesTeam', async (c) => {
  const condition = await bodyOf<Condition>(c)
  const { salesmen } = c.get('world')
  const { salesmanId } = caller(c).account
  // This must come before teamAsked, which would refuse a caller without teams. Such a caller
  // still learns whether he belongs to one.
  if (!ownTeams(c).length)
    return ok({
      isLeader: 'N',
      isTeam: salesmen.find(salesman => salesman.salesmanId === salesmanId)?.teamId ? 'Y' : 'N',
    } satisfies SalesTeamVo)
  const { teamId, teamName } = teamAsked(c, condition)
  // The results follow the order of the frames.
  const [year, month, day] = (['THISYEAR', 'MONTH', 'TODAY'] as const).map(frame => soldBy(c, condition, periodOf(frame)))
  const members = membersOf(c.get('world'), teamId)
  // Counts members with at least one line in the period. Only present members are looked at, so a
  // former member's sales are in the amounts above but he is not in this number.
  const active = (lines: ReturnType<typeof soldBy>) =>
    members.filter(({ salesmanId }) => lines.some(line => line.order.salesmanId === salesmanId)).length
  return ok({
    isLeader: 'Y',
    isTeam: 'Y',
    teamId,
    teamName,
    orderAmountYear: yuan(amountOf(year!)),
    orderAmountMonth: yuan(amountOf(month!)),
    orderAmountDay: yuan(amountOf(day!)),
    effectiveNumberAll: members.length,
    effectiveNumberMonth: active(month!),
    effectiveNumberDay: active(day!),
  } satisfies SalesTeamVo)
})

teamFigures.post('/lht/app/analysis/salesTeamOrderInfo', async (c) => {
  const condition = await bodyOf<Condition>(c)
  // Both calls check the team again; they differ only in the period.
  return ok(countsOf(soldBy(c, condition, periodAsked(condition)), soldBy(c, condition, periodAsked(condition, 1))))
})

teamFigures.post('/lht/app/analysis/salesTeamOrderDetail', async c =>
  ok(dailyTrend(soldBy(c, await bodyOf<Condition>(c), { from: midnight(14), until: Infinity }))))

// The list includes teams further down, so isMeTeam marks those the caller leads himself.
teamFigures.post('/lht/app/analysis/allTeamList', c =>
  ok(ownTeams(c).map(({ teamId, teamName, teamCompanyName, leaderId }): AnalysisTeamVo =>
    ({ teamId, teamName, teamCompanyName, isMeTeam: leaderId === caller(c).account.salesmanId ? 'Y' : 'N', isDeleted: 'N' }))))

/**
 * Here orderNum is text and holds pieces, while orderCount comes from ordersIn. Two orders of five
 * pieces each give '10' and 2.
 */
const totals = (lines: ReturnType<typeof soldBy>) =>
  ({
    orderAmount: yuan(amountOf(lines)),
    orderNum: String(piecesIn(lines)),
    productCount: goodsIn(lines),
    orderCount: ordersIn(lines),
    buyersCount: buyersIn(lines),
  })

async function asked(c: Context<Env>) {
  const query = await bodyOf<PageQuery<Condition>>(c)
  const condition = query.condition ?? {}
  // Permission is settled here, before a paged handler touches any line.
  return { query, sold: soldBy(c, condition, periodAsked(condition)) }
}

teamFigures.post('/lht/app/analysis/teamSalesTotal', async (c) => {
  const condition = await bodyOf<Condition>(c)
  return ok(totals(soldBy(c, condition, periodAsked(condition))))
})

teamFigures.post('/lht/app/analysis/salesTeamSalesmanOrderDetailPage', async (c) => {
  const { query, sold } = await asked(c)
  const { salesmen } = c.get('world')
  // Rows come from the lines, so a member without sales has none, while a former member with
  // counted sales does. The name is therefore looked up among all salesmen and not in the team.
  return ok(pageOf(ranked(groupBy(sold, line => line.order.salesmanId)).map(([salesmanId, lines]): TeamSalesmanSalesVo => {
    const { salesmanName, left, isFrozen } = salesmen.find(salesman => salesman.salesmanId === salesmanId)!
    return { salesmanName, isTeam: left ? 'Y' : 'N', isWorking: 'Y', isStop: isFrozen ? 'Y' : 'N', ...totals(lines) }
  }), query))
})

teamFigures.post('/lht/app/analysis/salesTeamProductOrderDetailPage', async (c) => {
  const { query, sold } = await asked(c)
  const { goods } = c.get('world')
  return ok(pageOf(ranked(groupBy(sold, line => line.productId)).map(([productId, lines]) =>
    ({ productNm: goods.get(productId)!.drugNm, spec: goods.get(productId)!.spec, ...totals(lines) })), query))
})

teamFigures.post('/lht/app/analysis/salesTeamBuyersOrderDetailPage', async (c) => {
  const { query, sold } = await asked(c)
  const { customers } = c.get('world')
  // orderNum stands after the spread on purpose: it replaces the text from totals with a number.
  return ok(pageOf(ranked(groupBy(sold, line => line.order.buyersId)).map(([buyersId, lines]) =>
    ({ buyersNm: customers.get(buyersId)!.buyersNm, ...totals(lines), orderNum: piecesIn(lines) })), query))
})
