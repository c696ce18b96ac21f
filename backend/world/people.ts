import { createHash } from 'node:crypto'
import { accountSeeds, commonPassword } from '../seed/accounts.ts'
import { passwordSalt } from '../settings.ts'

export const md5 = (text: string) => createHash('md5').update(text).digest('hex')

/** The digest that the app sends in place of a password, given the password's own digest. */
export const salted = (passwordDigest: string) => md5(passwordDigest + passwordSalt)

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
  expired: boolean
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
  /** The maker whose goods a manufacturer's salesman sells. */
  manufacturer?: string
}

export interface Team {
  teamId: string
  teamName: string
  teamCompanyName: string
  leaderId: string
}

export const teams = (): Team[] => [
  { teamId: 't1', teamName: '杭州一组', teamCompanyName: '浙江沐溪医药有限公司', leaderId: 's1' },
]

const colleagues = ['陆明远', '江若溪', '苏云舒', '薛敬之', '柯雨棠']

/** The account holders who sell, and the colleagues of their team. */
export function salesmen(): Salesman[] {
  const known = accountSeeds.filter(seed => seed.memberType !== 'BUYERS').map(({ name, memberType, orgIds, invitedBy }) =>
    ({ name, memberType, orgIds: invitedBy ? [...orgIds, invitedBy] : orgIds, inTeam: name === '沈知夏' || name === '林初晴' }))
  const others = colleagues.map(name => ({ name, memberType: 'SALESMAN', orgIds: ['1001'], inTeam: true }))
  return [...known, ...others].map(({ name, memberType, orgIds, inTeam }, index) => ({
    salesmanId: `s${index + 1}`,
    salesmanName: name,
    erpCode: `MX${String(index + 1).padStart(4, '0')}`,
    userSexCode: index % 2 ? 'MAN' : 'WOMEN',
    memberType,
    orgIds,
    teamId: inTeam ? 't1' : undefined,
    manufacturer: memberType === 'MANUFACTURER_SALESMAN' ? '青榆岭制药' : undefined,
  }))
}

const password = salted(md5(commonPassword))

export function accounts(salesmen: Salesman[]): Account[] {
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
    expired: Boolean(seed.expired),
    invitedBy: seed.invitedBy,
  }))
}
