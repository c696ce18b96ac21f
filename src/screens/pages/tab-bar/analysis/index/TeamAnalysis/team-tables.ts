/*
 * Describes the three tables of a team's sales as data: a title, the request that fetches a page
 * of rows, and the columns to show. Each table is found by the view chosen in the tabs, and its
 * request takes a time frame and, when one is given, a team. Shared columns are spread in first,
 * so that a table can change their width.
 */
import type { TableColumn } from '@/components/lists/lht-table'
import type { PageQuery, PageResult, ResponseBody } from '@/records/app/page'
import type { TeamBuyersSalesVo, TeamProductSalesVo, TeamSalesmanSalesVo } from '@/records/sales/team-figures'
import type { TeamView } from '../tabs'
import { salesTeamBuyersOrderDetailPage, salesTeamProductOrderDetailPage, salesTeamSalesmanOrderDetailPage } from '@/api/sales/team-figures'
import { amount, quantity } from '@/components/sales-report/columns'

export const frames = [
  { value: 'TODAY', label: '今日' },
  { value: 'MONTH', label: '本月' },
  { value: 'THISYEAR', label: '本年' },
] as const

/**
 * Derived from the list above, so a new frame there is accepted by the requests' type at once.
 */
export type TeamFrame = typeof frames[number]['value']
export type TeamRow = TeamSalesmanSalesVo | TeamProductSalesVo | TeamBuyersSalesVo

interface TeamTable {
  title: string
  request: (query: PageQuery<{ timeFrameCode: TeamFrame, teamId?: string }>) => Promise<ResponseBody<PageResult<TeamRow>>>
  /** The first one names whom or what the row is about. */
  columns: [TableColumn, ...TableColumn[]]
}

const kinds = { label: '品规数', props: 'productCount', labelRight: true, width: '130rpx' }

/**
 * The overview has no table. Any other view added to the tabs must get an entry here, or this no
 * longer compiles. Keys after a spread win: the buyers' `format: undefined` drops whatever format
 * the shared quantity column has.
 */
export const teamTables: Record<Exclude<TeamView, 'overview'>, TeamTable> = {
  salesman: {
    title: '人员销售情况',
    request: salesTeamSalesmanOrderDetailPage,
    columns: [
      { label: '业务员', props: 'salesmanName', width: '130rpx', labelLeft: true },
      { ...amount, width: '160rpx' },
      kinds,
      { label: '订单数', props: 'orderCount', width: '130rpx', labelRight: true },
      quantity,
    ],
  },
  product: {
    title: '团队销售品规',
    request: salesTeamProductOrderDetailPage,
    columns: [
      { label: '品种名称', props: 'goodsDetail', width: '200rpx', labelLeft: true },
      { ...quantity, width: '160rpx' },
      { ...amount, width: '160rpx' },
      { label: '销售客户数', props: 'buyersCount', labelRight: true },
    ],
  },
  buyers: {
    title: '团队客户销售',
    request: salesTeamBuyersOrderDetailPage,
    columns: [
      { label: '客户名称', props: 'buyersNm', labelLeft: true },
      { ...amount, width: '170rpx' },
      { ...quantity, width: '160rpx', format: undefined },
      kinds,
    ],
  },
}
