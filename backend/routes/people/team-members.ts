/*
 * Serves what a leader reads and settles about a single salesman, from his profile and rights to
 * his customers and goods. Each request first passes memberSeen, which admits the caller himself
 * and those he leads, or the stricter memberManaged built on it, which turns the caller himself
 * away. They hand back the world's own record, not a copy, so a handler changes the member by
 * writing to what it got. A refusal ends the request, so the check has to come before the write.
 */
import type { Context } from 'hono'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { AreaIds, MemberPaymentWay } from '../../../src/records/people/team-member.ts'
import type { PaymentWayCode } from '../../../src/records/orders/order.ts'
import type { Env } from '../../caller.ts'
import type { Salesman } from '../../world/people/people.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { countAreas, customersServedBy, lastOrderRecord, liesIn } from '../../world/customers/last-orders.ts'
import { saleableGoods, saleableRecord } from '../../world/goods/saleable.ts'
import { paymentWayNames } from '../../world/orders/payment-ways.ts'
import { memberProfile } from '../../world/people/members.ts'
import { allRights, grantableRights } from '../../world/people/permissions.ts'
import { leadsTeam } from '../../world/people/teams.ts'
import { dateText, momentOf } from '../../world/time.ts'

/** One member of a team: what his leader sees and settles. */
export const teamMembers = family()

/** Oneself, or somebody whom one leads. */
function memberSeen(c: Context<Env>, salesmanId?: string): Salesman {
  const { account } = caller(c)
  const world = c.get('world')
  const found = world.salesmen.find(salesman => salesman.salesmanId === salesmanId)
  // An unknown id and a salesman of a foreign team get the same refusal. One's own id passes
  // without a look at the teams.
  if (found && (salesmanId === account.salesmanId || leadsTeam(world, account.salesmanId, found.teamId))) return found
  return refuse('1', '该业务员不在您的团队中')
}

/** Nobody manages himself. */
function memberManaged(c: Context<Env>, salesmanId?: string): Salesman {
  const member = memberSeen(c, salesmanId)
  return member.salesmanId === caller(c).account.salesmanId ? refuse('1', '不能管理本人账号') : member
}

/** The account of a member, whom his user id names. */
function accountManaged(c: Context<Env>, userId?: string) {
  const account = c.get('world').accounts.find(account => account.userId === userId)
  // An unknown user id leads to an undefined salesman id, which is refused here. That is why the
  // account can be taken as present on the next line.
  memberManaged(c, account?.salesmanId)
  return account!
}

/**
 * The list of payment ways and its update both build their ids here, so what the client sends back
 * can be matched with a code.
 */
const idOf = (code: string) => `w-${code}`

teamMembers.get('/team/findTeamUserBasicInfo', c =>
  ok(memberProfile(c.get('world'), memberSeen(c, c.req.query('salesmanId')), caller(c).session.orgId)))

teamMembers.get('/team/findTeamSalesmanPayMentRel', (c) => {
  const { paymentWays } = memberSeen(c, c.req.query('salesmanId'))
  return ok(Object.entries(paymentWayNames).map(([code, name]): MemberPaymentWay =>
    ({ paymentWayId: idOf(code), name, isCheck: paymentWays.some(way => way === code) ? 'Y' : 'N' })))
})

teamMembers.post('/lht/user/updateSalesmanPayMentRel', async (c) => {
  const { salesmanId, salesmanPaymentListVos = [] } = await bodyOf<{ salesmanId: string, salesmanPaymentListVos: MemberPaymentWay[] }>(c)
  const open = new Set(salesmanPaymentListVos.filter(way => way.isCheck === 'Y').map(way => way.paymentWayId))
  // Starting from the known codes drops unknown ids and keeps the order of paymentWayNames. The
  // result replaces the old list whole, so a request with no way ticked leaves the member none.
  memberManaged(c, salesmanId).paymentWays = (Object.keys(paymentWayNames) as PaymentWayCode[]).filter(code => open.has(idOf(code)))
  return ok()
})

teamMembers.post('/lht/user/updateCooperateTime', async (c) => {
  const { salesmanId, cooperateTime = '' } = await bodyOf<{ salesmanId: string, cooperateTime: string }>(c)
  const member = memberManaged(c, salesmanId)
  // Where momentOf gives nothing, 0 stands in, a day around the start of 1970, which the next
  // check refuses.
  const day = dateText(momentOf(cooperateTime) ?? 0)
  // Days are compared as texts, which relies on dateText writing them so that they sort by time.
  // Today itself is accepted.
  if (day < dateText(Date.now())) refuse('1', '合作期限不能早于今天')
  member.cooperateTime = day
  return ok()
})

teamMembers.post('/lht/user/updateSalesmanIsFreeze', async (c) => {
  const { salesmanId, isStop } = await bodyOf<{ salesmanId: string, isStop: string }>(c)
  // Only 'Y' freezes; another value, or none, enables him.
  memberManaged(c, salesmanId).isFrozen = isStop === 'Y'
  return ok()
})

/** Whose orders still wait for the leader cannot go. */
teamMembers.get('/team/removeTeamMember', (c) => {
  const world = c.get('world')
  const member = memberManaged(c, c.req.query('salesmanId'))
  if (world.teams.some(team => team.leaderId === member.salesmanId)) refuse('1', '该队员是团队负责人，不能移出团队')
  // Looks through the orders of the whole world, whatever organisation the caller's session is in.
  const waits = [...world.orders.values()].some(order => order.salesmanId === member.salesmanId && order.processStatCode === 'UNREVIEWED')
  // The new values are put together before they are assigned, so left still gets the old team id.
  // With the time beside it, sales before and after the departure can be told apart.
  if (!waits) Object.assign(member, { teamId: undefined, left: { teamId: member.teamId, time: Date.now() } })
  // Waiting orders are no refusal: the answer is a success whose isSuccess is 'N', and the member
  // stays unchanged.
  return ok({ isSuccess: waits ? 'N' : 'Y' })
})

// Despite its plural name the parameter is matched as one user id.
teamMembers.get('/team/findTeamResourceByUserId', c => ok(grantableRights(accountManaged(c, c.req.query('userIds')).rights)))

teamMembers.post('/team/updateTeamResourceByUserId', async (c) => {
  const { userIds, resId = '', resourceStatus } = await bodyOf<{ userIds: string, resId: string, resourceStatus: string }>(c)
  const account = accountManaged(c, userIds)
  if (!allRights.includes(resId)) refuse('1', '没有这项权限')
  // The right is taken out before it is added, so granting it twice does not list it twice: A, B
  // with A granted again becomes B, A. The old array is left as it was for whoever else holds it.
  account.rights = [...account.rights.filter(right => right !== resId), ...resourceStatus === 'Y' ? [resId] : []]
  return ok()
})

interface CustomerCondition extends AreaIds { salesmanId: string, buyersNm: string }

teamMembers.post('/team/pageBuyersLastOrderTime', async (c) => {
  const query = await bodyOf<PageQuery<Partial<CustomerCondition>>>(c)
  // Whatever is left of the condition after these two fields serves as the area filter.
  const { salesmanId, buyersNm = '', ...areas } = query.condition ?? {}
  const world = c.get('world')
  const served = customersServedBy(world, caller(c).session.orgId, memberSeen(c, salesmanId).salesmanId)
  // The line break between name and number keeps a one-line search from matching across the end of
  // one and the start of the other. An empty search lets everybody through.
  const page = pageOf(
    served.filter(customer => liesIn(customer, areas) && `${customer.buyersNm}\n${customer.buyersNo}`.includes(buyersNm.trim())),
    query,
  )
  // The last orders are looked up for the customers on this page only.
  return ok({ ...page, records: page.records.map(customer => lastOrderRecord(world, customer)) })
})

teamMembers.post('/team/teamBuyersCount', async (c) => {
  const { salesmanId, ...areas } = await bodyOf<CustomerCondition>(c)
  // Counts the same customers that the list above starts from, so the numbers by area agree with
  // its totals.
  return ok(countAreas(customersServedBy(c.get('world'), caller(c).session.orgId, memberSeen(c, salesmanId).salesmanId), areas))
})

teamMembers.post('/team/lhtPageSupplierProduct', async (c) => {
  const query = await bodyOf<PageQuery<{ salesmanId: string, searchFiled: string }>>(c)
  const { salesmanId, searchFiled } = query.condition ?? {}
  // The goods are those for the member asked about, but within the organisation of the caller's
  // session.
  const page = pageOf(saleableGoods(c.get('world'), caller(c).session.orgId, memberSeen(c, salesmanId), searchFiled), query)
  return ok({ ...page, records: page.records.map(saleableRecord) })
})
