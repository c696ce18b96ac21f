import type { MemberPaymentWay } from '@/records/people/team-member'

/** The names of the ways by which his customers may pay. */
export const openPaymentWays = (ways: MemberPaymentWay[]): string =>
  ways.filter(way => way.isCheck === 'Y').map(way => way.name).join(',')
