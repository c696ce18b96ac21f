/*
 * Turns the account seeds and the colleagues into salesmen, teams and login accounts. Ids are list
 * positions in both functions, but salesmen leaves buyers out, so the two numberings drift apart
 * after a buyer. The salesmen are built first and handed to accounts, which joins the two by name.
 */
import type { PaymentWayCode } from '../../../src/records/orders/order.ts'
import type { Account, Salesman, Team } from '../../world/people/people.ts'
import { md5, salted } from '../../passwords.ts'
import { paymentWayNames } from '../../world/orders/payment-ways.ts'
import { dateText, midnight } from '../../world/time.ts'
import { accountSeeds, colleagues, commonPassword } from './accounts.ts'

/**
 * s1 and s7 are the first and seventh seeds that aren't buyers, the logins sales and cloud; a seed
 * inserted before them would change the leaders.
 */
export const teams = (): Team[] => [
  { teamId: 't1', teamName: '杭州一组', teamCompanyName: '浙江沐溪医药有限公司', leaderId: 's1' },
  { teamId: 't2', teamName: '杭州二组', teamCompanyName: '浙江沐溪医药有限公司', leaderId: 's7', aboveId: 't1' },
]

const teamOf: Record<string, string | undefined> = { 沈知夏: 't1', 林初晴: 't1', 阮清和: 't2', 骆思齐: 't2', 祝之恒: 't2' }

/** The account holders who sell, and the colleagues of their team. */
export function salesmen(): Salesman[] {
  const known = accountSeeds.filter(seed => seed.memberType !== 'BUYERS').map(({ name, memberType, orgIds, invitedBy, expired }) =>
    ({ name, memberType, orgIds: invitedBy ? [...orgIds, invitedBy] : orgIds, teamId: teamOf[name], expired }))
  const others = colleagues.map(({ name, memberType, orgIds }) => ({ name, memberType, orgIds, teamId: 't1', expired: false }))
  // Nine sellers come first, so the colleagues become s10 to s14 with MX0010 to MX0014, which
  // equal their loginIds only while that count holds. An expired seed's cooperation ended 30 days
  // ago, the others' ends 300 or more days ahead.
  return [...known, ...others].map(({ name, memberType, orgIds, teamId, expired }, index) => ({
    salesmanId: `s${index + 1}`,
    salesmanName: name,
    erpCode: `MX${String(index + 1).padStart(4, '0')}`,
    userSexCode: index % 2 ? 'MAN' : 'WOMEN',
    memberType,
    orgIds,
    teamId,
    cooperateTime: dateText(midnight(expired ? 30 : -300 - index)),
    isFrozen: false,
    paymentWays: Object.keys(paymentWayNames) as PaymentWayCode[],
    manufacturer: memberType === 'MANUFACTURER_SALESMAN' ? '青榆岭制药' : undefined,
  }))
}

const password = salted(md5(commonPassword))

export function accounts(salesmen: Salesman[]): Account[] {
  // Rights are copied because many seeds share the one allRights array. The buyer has no salesman
  // and gets an empty salesmanId.
  return [...accountSeeds, ...colleagues].map((seed, index) => ({
    loginId: seed.loginId,
    userId: `u${index + 1}`,
    name: seed.name,
    mobile: seed.mobile,
    password,
    memberType: seed.memberType,
    salesmanId: salesmen.find(salesman => salesman.salesmanName === seed.name)?.salesmanId ?? '',
    orgIds: [...seed.orgIds],
    orgId: seed.orgIds[0]!,
    rights: [...seed.rights],
    isVisitLc: Boolean(seed.isVisitLc),
    paysInMiniProgram: Boolean(seed.paysInMiniProgram),
    invitedBy: seed.invitedBy,
  }))
}
