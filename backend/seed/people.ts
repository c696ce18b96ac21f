/*
 * Turns the account seeds into the salesmen, teams and login accounts. Salesman ids are list
 * positions, and teams name their leaders by such ids, so the order of the seeds matters. The
 * result of salesmen has to be passed to accounts, which finds each salesman again by name.
 */
import type { Account, Salesman, Team } from '../world/people/people.ts'
import { md5, salted } from '../passwords.ts'
import { accountSeeds, commonPassword } from './accounts.ts'

export const teams = (): Team[] => [
  { teamId: 't1', teamName: '杭州一组', teamCompanyName: '浙江沐溪医药有限公司', leaderId: 's1' },
  { teamId: 't2', teamName: '杭州二组', teamCompanyName: '浙江沐溪医药有限公司', leaderId: 's7', aboveId: 't1' },
]

const colleagues = ['陆明远', '江若溪', '苏云舒', '薛敬之', '柯雨棠']

const accountTeams: Partial<Record<string, string>> = { 沈知夏: 't1', 林初晴: 't1', 阮清和: 't2' }

/** The account holders who sell, and the colleagues of their team. */
export function salesmen(): Salesman[] {
  // An organisation that has only invited the user already counts for the salesman, while the
  // account keeps just the seed's own orgIds. Names missing from accountTeams leave teamId
  // undefined.
  const known = accountSeeds.filter(seed => seed.memberType !== 'BUYERS').map(({ name, memberType, orgIds, invitedBy }) =>
    ({ name, memberType, orgIds: invitedBy ? [...orgIds, invitedBy] : orgIds, teamId: accountTeams[name] }))
  const others = colleagues.map(name => ({ name, memberType: 'SALESMAN', orgIds: ['1001'], teamId: 't1' }))
  return [...known, ...others].map(({ name, memberType, orgIds, teamId }, index) => ({
    salesmanId: `s${index + 1}`,
    salesmanName: name,
    erpCode: `MX${String(index + 1).padStart(4, '0')}`,
    userSexCode: index % 2 ? 'MAN' : 'WOMEN',
    memberType,
    orgIds,
    teamId,
    manufacturer: memberType === 'MANUFACTURER_SALESMAN' ? '青榆岭制药' : undefined,
  }))
}

const password = salted(md5(commonPassword))

export function accounts(salesmen: Salesman[]): Account[] {
  // Names must be unique among the salesmen, since find takes the first match. Buyers were
  // filtered out there, so they get an empty salesmanId.
  return accountSeeds.map((seed, index) => ({
    loginId: seed.loginId,
    userId: `u${index + 1}`,
    name: seed.name,
    mobile: seed.mobile,
    password,
    memberType: seed.memberType,
    salesmanId: salesmen.find(salesman => salesman.salesmanName === seed.name)?.salesmanId ?? '',
    orgIds: [...seed.orgIds],
    orgId: seed.orgIds[0]!,
    rights: seed.rights,
    isVisitLc: Boolean(seed.isVisitLc),
    paysInMiniProgram: Boolean(seed.paysInMiniProgram),
    expired: Boolean(seed.expired),
    invitedBy: seed.invitedBy,
  }))
}
