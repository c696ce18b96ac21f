/*
 * Looks up salesmen, teams and the members of teams, and changes none of them. Some calls start
 * from a `salesmanId`, others from a `teamId`. The four team lookups may answer null, which
 * callers have to handle besides an empty list.
 */
import type { PageQuery, PageResult, YesNo } from '@/records/app/page'
import type { JuniorTeam, SalesmanIdentity, SalesmanItem, TeamInfo } from '@/records/people/team'
import type { TeamColleague, TeamMember } from '@/records/people/team-member'
import { ask } from '@/core/client'

/**
 * The literal type admits no other kind of salesman in this list.
 */
export const pageSalesmanList = (query: PageQuery<{ salesmanType: 'SALESMAN', searchField: string }>) =>
  ask.post<PageResult<SalesmanItem>>('lht/user/pageSalesmanList', query)

export const getLhtSalesmanUserInfoVo = () =>
  ask.get<SalesmanIdentity>('lht/user/getLhtSalesmanUserInfoVo')

/**
 * Takes the id of the leader; for a salesman who may be led by another, `findTeamBySalesmanId` is
 * the one to use.
 */
export const findTeamByLeaderId = (leader: { salesmanId: string, isMemberView?: YesNo }) =>
  ask.get<TeamInfo | null>('team/findTeamByLeaderId', leader)

export const juniorTeamList = (team: { teamId: string, searchField?: string }) =>
  ask.post<JuniorTeam[] | null>('team/juniorTeamList', team)

/** An empty field to sort by leaves the order to the server. */
export type MemberSort = '' | 'activeDays' | 'todaySales' | 'monthSales'

/**
 * All three fields are required, whereas `juniorTeamList` lets the search text be left out.
 */
export const findTeamMember = (question: { teamId: string, searchField: string, sortField: MemberSort }) =>
  ask.post<TeamMember[] | null>('team/findTeamMember', question)

/** The team of the signed-in salesman, whoever leads it. */
export const findTeamBySalesmanId = (salesman: { salesmanId: string }) =>
  ask.post<TeamColleague[] | null>('team/findTeamBySalesmanId', salesman)
