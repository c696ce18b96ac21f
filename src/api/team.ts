/*
 * Looks up salesmen, the teams they lead, the teams below those, and when buyers last ordered. A
 * `salesmanId` leads to a team, and a `teamId` to its junior teams.
 */
import type { PageQuery, PageResult, YesNo } from '@/records/page'
import type { BuyersLastOrder, JuniorTeam, SalesmanItem, TeamInfo } from '@/records/team'
import { $_http } from '@/core/request/client'

export const pageSalesmanList = (query: PageQuery<{ salesmanType: 'SALESMAN', searchField: string }>) =>
  $_http.post<PageResult<SalesmanItem>>('lht/user/pageSalesmanList', query)

/**
 * The answer may be null, so check it before reading a team id from it.
 */
export const findTeamByLeaderId = (leader: { salesmanId: string, isMemberView?: YesNo }) =>
  $_http.get<TeamInfo | null>('team/findTeamByLeaderId', leader)

export const juniorTeamList = (team: { teamId: string, searchField?: string }) =>
  $_http.post<JuniorTeam[]>('team/juniorTeamList', team)

/**
 * Both salesman fields are required; the name and the regions may each be left out.
 */
export interface LastOrderCondition {
  salesmanId: string
  salesmanType: string
  buyersNm?: string
  provinceId?: string
  cityId?: string
  districtId?: string
}

export const pageBuyersLastOrderTime = (query: PageQuery<LastOrderCondition>) =>
  $_http.post<PageResult<BuyersLastOrder>>('team/pageBuyersLastOrderTime', query)
