/*
 * Finds the team a salesman leads or belongs to, and searches salesmen page by page. The team
 * depends on the caller's account alone, while the search is held to the company of his session.
 */
import type { PageQuery } from '../../src/records/page.ts'
import type { SalesmanItem, TeamInfo } from '../../src/records/team.ts'
import { ok, pageOf } from '../answer.ts'
import { bodyOf, caller, family } from '../caller.ts'

export const team = family()

/** The team that the signed-in salesman leads; a member sees his team when he asks for it as one. */
team.get('/team/findTeamByLeaderId', (c) => {
  const { teams, salesmen } = c.get('world')
  const { salesmanId } = caller(c).account
  const own = salesmen.find(salesman => salesman.salesmanId === salesmanId)?.teamId
  // The first fit in the order of `teams` wins. With `isMemberView=Y` a team he leads and the one
  // he belongs to both fit, so that order decides between them.
  const found = teams.find(team => team.leaderId === salesmanId || (c.req.query('isMemberView') === 'Y' && team.teamId === own))
  // Having no team is a success without data, not a refusal.
  if (!found) return ok()
  const { teamId, teamName, teamCompanyName, leaderId } = found
  return ok({
    teamId,
    teamName,
    teamCompanyName,
    memberNum: salesmen.filter(salesman => salesman.teamId === teamId).length,
    isLeader: leaderId === salesmanId ? 'Y' : 'N',
  } satisfies TeamInfo)
})

team.post('/lht/user/pageSalesmanList', async (c) => {
  const query = await bodyOf<PageQuery<{ salesmanType: string, searchField: string }>>(c)
  const { salesmanType, searchField = '' } = query.condition ?? {}
  // The line break between name and code keeps a one-line search text from matching across both.
  // An empty search text fits everyone, as does an empty type.
  const found = c.get('world').salesmen.filter(({ orgIds, memberType, salesmanName, erpCode }) =>
    orgIds.includes(caller(c).session.orgId) && (!salesmanType || memberType === salesmanType)
    && `${salesmanName}\n${erpCode}`.toLowerCase().includes(searchField.trim().toLowerCase()))
  return ok(pageOf(found.map(({ salesmanId, salesmanName, erpCode }): SalesmanItem => ({ salesmanId, salesmanName, erpCode })), query))
})
