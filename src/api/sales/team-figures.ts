/*
 * Asks the server for the sales figures of a team. A `Team` alone serves the requests without a
 * period, and `TeamFrame` adds the `timeFrameCode` for those that cover one. The three detail
 * pages by salesman, product and buyer take the same frame inside a `PageQuery`, so one chosen
 * team and period can drive them together.
 */
import type { PageQuery, PageResult } from '@/records/app/page'
import type { GoodsCustomerCountVo, SalesTrendVo, TimeFrame } from '@/records/sales/sales-figures'
import type {
  AnalysisTeamVo,
  SalesTeamVo,
  TeamBuyersSalesVo,
  TeamProductSalesVo,
  TeamSalesmanSalesVo,
  TeamSalesTotalVo,
} from '@/records/sales/team-figures'
import { ask } from '@/core/client'
import { apart } from './sales-figures'

/** Without a `teamId` the user's own team is meant. */
interface Team { teamId?: string }
type TeamFrame = Team & { timeFrameCode: TimeFrame }

export const salesTeam = (team: Team) =>
  ask.post<SalesTeamVo>('lht/app/analysis/salesTeam', team, { needsData: true })

/**
 * The path goes through `apart` first, which the other requests here do without.
 */
export const salesTeamOrderInfo = (frame: TeamFrame) =>
  ask.post<GoodsCustomerCountVo>(apart('lht/app/analysis/salesTeamOrderInfo'), frame, { needsData: true })

/**
 * The answer may be null by its type, and `needsData` is not passed, so a caller has to cope with
 * a missing list.
 */
export const salesTeamOrderDetail = (team: Team) =>
  ask.post<SalesTrendVo[] | null>('lht/app/analysis/salesTeamOrderDetail', team)

export const allTeamList = () =>
  ask.post<AnalysisTeamVo[] | null>('lht/app/analysis/allTeamList', {})

export const salesTeamSalesmanOrderDetailPage = (query: PageQuery<TeamFrame>) =>
  ask.post<PageResult<TeamSalesmanSalesVo>>('lht/app/analysis/salesTeamSalesmanOrderDetailPage', query)

export const salesTeamProductOrderDetailPage = (query: PageQuery<TeamFrame>) =>
  ask.post<PageResult<TeamProductSalesVo>>('lht/app/analysis/salesTeamProductOrderDetailPage', query)

export const salesTeamBuyersOrderDetailPage = (query: PageQuery<TeamFrame>) =>
  ask.post<PageResult<TeamBuyersSalesVo>>('lht/app/analysis/salesTeamBuyersOrderDetailPage', query)

export const teamSalesTotal = (frame: TeamFrame) =>
  ask.post<TeamSalesTotalVo>('lht/app/analysis/teamSalesTotal', frame)
