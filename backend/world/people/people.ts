import type { PaymentWayCode } from '../../../src/records/orders/order.ts'

/** Someone who can sign in. */
export interface Account {
  loginId: string
  userId: string
  name: string
  /** Empty when no phone is bound. */
  mobile: string
  /** The salted digest of the password. */
  password: string
  memberType: string
  /** The salesman that the account works as. */
  salesmanId: string
  orgIds: string[]
  /** Where the next session starts. */
  orgId: string
  rights: string[]
  isVisitLc: boolean
  /** His customers pay in the mini program, not with the codes of posters. */
  paysInMiniProgram: boolean
  invitedBy?: string
}

export interface Salesman {
  salesmanId: string
  salesmanName: string
  erpCode: string
  userSexCode: 'MAN' | 'WOMEN'
  memberType: string
  orgIds: string[]
  teamId?: string
  /** The team that he was removed from, and when. What he sold there still counts for it. */
  left?: { teamId: string, time: number }
  /** The last day of his cooperation: "2027-03-09". */
  cooperateTime: string
  isFrozen: boolean
  /** How customers may pay for what he orders. */
  paymentWays: PaymentWayCode[]
  /** The maker whose goods a manufacturer's salesman sells. */
  manufacturer?: string
}

export interface Team {
  teamId: string
  teamName: string
  teamCompanyName: string
  leaderId: string
  /** The team it belongs to; its leader looks after this one too. */
  aboveId?: string
}

/** Promoters bring in orders for a commission. */
export const isPromoter = (salesman?: Salesman) =>
  Boolean(salesman && ['NATURAL_PERSON_SALESMAN', 'EXTERNAL_NATURAL_PERSON_SALESMAN'].includes(salesman.memberType))
