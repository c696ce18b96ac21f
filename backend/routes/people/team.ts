/*
 * Answers questions about teams: which one somebody leads or belongs to, who is in it, which teams
 * stand directly below it, and which salesmen an organisation has. A request that names a team by
 * id passes teamLed, which refuses it unless the caller leads that team or one above. The others
 * start from the signed-in account or its session and need no such check. Nothing here changes the
 * world.
 */
import type { Context } from 'hono'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { JuniorTeam, SalesmanIdentity, SalesmanItem, TeamInfo } from '../../../src/records/people/team.ts'
import type { TeamColleague } from '../../../src/records/people/team-member.ts'
import type { Env } from '../../caller.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, callingSalesman, family } from '../../caller.ts'
import { teamMembers } from '../../world/people/members.ts'
import { leadsTeam, membersOf } from '../../world/people/teams.ts'

export const team = family()

/** The team that the signed-in salesman leads; a member sees his team when he asks for it as one. */
team.get('/team/findTeamByLeaderId', (c) => {
  const { teams, salesmen } = c.get('world')
  const { salesmanId } = caller(c).account
  const own = salesmen.find(salesman => salesman.salesmanId === salesmanId)?.teamId
  // As a member view both conditions count, and the first match in the order of teams wins.
  // Somebody without a team has an undefined own, which matches none.
  const found = teams.find(team => team.leaderId === salesmanId || (c.req.query('isMemberView') === 'Y' && team.teamId === own))
  // Leading no team is an ordinary case, answered with success and no data.
  if (!found) return ok()
  const { teamId, teamName, teamCompanyName, leaderId } = found
  return ok({
    teamId,
    teamName,
    teamCompanyName,
    memberNum: membersOf(c.get('world'), teamId).length,
    isLeader: leaderId === salesmanId ? 'Y' : 'N',
  } satisfies TeamInfo)
})

team.post('/lht/user/pageSalesmanList', async (c) => {
  const query = await bodyOf<PageQuery<{ salesmanType: string, searchField: string }>>(c)
  const { salesmanType, searchField = '' } = query.condition ?? {}
  // Only salesmen of the session's organisation are found. Without a salesmanType all types pass,
  // and the search in name and erpCode ignores case.
  const found = c.get('world').salesmen.filter(({ orgIds, memberType, salesmanName, erpCode }) =>
    orgIds.includes(caller(c).session.orgId) && (!salesmanType || memberType === salesmanType)
    && `${salesmanName}\n${erpCode}`.toLowerCase().includes(searchField.trim().toLowerCase()))
  return ok(pageOf(found.map(({ salesmanId, salesmanName, erpCode }): SalesmanItem => ({ salesmanId, salesmanName, erpCode })), query))
})

/** Only who leads it, or a team above it, looks into a team. */
function teamLed(c: Context<Env>, teamId?: string) {
  const world = c.get('world')
  // Within this function team is the record found and hides the route family of the same name.
  const team = world.teams.find(team => team.teamId === teamId)
  // A team that does not exist gets the same refusal as one that the caller does not lead.
  return team && leadsTeam(world, caller(c).account.salesmanId, teamId) ? team : refuse('1', '您不是该团队的负责人')
}

interface TeamQuestion { teamId: string, searchField: string, sortField: string }

team.post('/team/findTeamMember', async (c) => {
  const question = await bodyOf<TeamQuestion>(c)
  // Search and sorting are left to teamMembers, which gets the question whole.
  return ok(teamMembers(c.get('world'), caller(c).account.salesmanId, teamLed(c, question.teamId), question))
})

team.post('/team/juniorTeamList', async (c) => {
  const { teamId, searchField = '' } = await bodyOf<TeamQuestion>(c)
  const upper = teamLed(c, teamId)
  // Only the level directly below is listed, and unlike the search for salesmen this one minds
  // upper and lower case.
  return ok(c.get('world').teams.filter(team => team.aboveId === upper.teamId && team.teamName.includes(searchField.trim()))
    .map(({ teamId, teamName, teamCompanyName }): JuniorTeam => ({ teamId, teamName, teamCompanyName })))
})

/** The caller's own team, whether he leads it or not. */
team.post('/team/findTeamBySalesmanId', (c) => {
  const world = c.get('world')
  // For a caller without a team own stays undefined, and the answer is a success without data.
  const own = world.teams.find(team => team.teamId === callingSalesman(c)?.teamId)
  // The phone number comes from the account that belongs to the salesman, and stays empty if he
  // has none.
  return ok(own && membersOf(world, own.teamId).map(({ salesmanId, salesmanName }): TeamColleague => ({
    salesmanId,
    salesmanName,
    phone: world.accounts.find(account => account.salesmanId === salesmanId)?.mobile ?? '',
    isLeader: own.leaderId === salesmanId ? 'Y' : 'N',
  })))
})

/** By whom the lists of orders know the signed-in salesman. */
team.get('/lht/user/getLhtSalesmanUserInfoVo', (c) => {
  const { salesmanId, memberType, userId } = caller(c).account
  return ok({ salesmanId, saleSmanType: memberType, userId } satisfies SalesmanIdentity)
})
