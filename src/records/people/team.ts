import type { YesNo } from '../app/page'

export interface TeamInfo {
  teamId: string
  teamName: string
  teamCompanyName: string
  memberNum: number
  /** The user leads the team and reviews its orders. */
  isLeader: YesNo
}

export type JuniorTeam = Pick<TeamInfo, 'teamId' | 'teamName' | 'teamCompanyName'>

/** A salesman as pickers list him. */
export interface SalesmanItem {
  salesmanId: string
  salesmanName: string
  erpCode: string
}

/** The signed-in salesman, as conditions of order lists name him. */
export interface SalesmanIdentity {
  salesmanId: string
  saleSmanType: string
  userId: string
}
