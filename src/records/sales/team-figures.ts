import type { YesNo } from '../app/page'

export interface SalesTeamVo {
  isLeader: YesNo
  isTeam: YesNo
  teamId?: string
  teamName?: string
  orderAmountYear?: string
  orderAmountYearUnit?: string
  orderAmountMonth?: string
  orderAmountMonthUnit?: string
  orderAmountDay?: string
  orderAmountDayUnit?: string
  effectiveNumberAll?: number
  effectiveNumberMonth?: number
  effectiveNumberDay?: number
}

export interface AnalysisTeamVo {
  teamId: string
  teamName: string
  teamCompanyName: string
  /** The user's own team, not one below it. */
  isMeTeam: YesNo
  /** It has been dissolved. */
  isDeleted: YesNo
}

export interface TeamSalesmanSalesVo {
  salesmanName: string
  /** He has left the team. */
  isTeam?: YesNo
  /** "N": he has left the company. */
  isWorking?: YesNo
  /** His account is frozen. */
  isStop?: YesNo
  orderAmount: string
  productCount: number
  orderCount: number
  orderNum: number | string
}

export interface TeamProductSalesVo {
  productNm: string
  spec: string
  orderNum: number | string
  orderAmount: string
  buyersCount: number
}

export interface TeamBuyersSalesVo {
  buyersNm: string
  orderAmount: string
  orderNum: number
  productCount: number
}

export interface TeamSalesTotalVo {
  orderAmount: string
  orderNum: number | string
  productCount: number
  orderCount: number
  buyersCount: number
}
