/*
 * Describes the signed-in user in the several shapes the app asks for, and lets him change his
 * organisation. The account gives name, mobile and rights, the salesman record found through it
 * gives the team and erpCode, and the session gives the current organisation. Two sessions of one
 * account can therefore get different answers. Only changeOrg writes; the other requests read.
 */
import type { OrgNameItem } from '../../../src/records/people/organisation.ts'
import type { PersonalData } from '../../../src/records/people/personal-data.ts'
import type { UserInfo } from '../../../src/records/people/user.ts'
import type { Caller } from '../../caller.ts'
import type { World } from '../../world/world.ts'
import { ok, refuse } from '../../answer.ts'
import { caller, family } from '../../caller.ts'
import { organisationOf } from '../../world/people/organisations.ts'
import { permissionTree } from '../../world/people/permissions.ts'
import { midnight, timeText } from '../../world/time.ts'

export const user = family()

/** Everything about the signed-in user; the organisation is the session's. */
function userInfo(world: World, { account, session }: Caller): UserInfo {
  // An account may have no salesman record; then the team fields stay undefined and so do both
  // salesman parts.
  const salesman = world.salesmen.find(salesman => salesman.salesmanId === account.salesmanId)
  const team = world.teams.find(team => team.teamId === salesman?.teamId)
  // Decides which of the two salesman parts below is filled; they are never filled together.
  const isMakers = account.memberType === 'MANUFACTURER_SALESMAN'
  const defaultOrg = organisationOf(session.orgId)
  // Several fields repeat one value under different names, such as uId and userId, so they have to
  // change together. Note that isLogin runs opposite to its source: an account with
  // paysInMiniProgram gets 'N'. The manufacturer's name, where there is one, goes before the
  // merchant's as orgName.
  return {
    loginId: account.loginId,
    uId: account.userId,
    userId: account.userId,
    name: account.name,
    userMobile: account.mobile,
    loginMobileId: account.mobile,
    orgName: salesman?.manufacturer ?? defaultOrg.merchantNm,
    teamId: team?.teamId,
    teamNm: team?.teamName,
    isShowGrossProfitMargin: account.rights.includes('CustomRatePriceShow') ? 'Y' : 'N',
    isLogin: account.paysInMiniProgram ? 'N' : 'Y',
    isVisitLc: account.isVisitLc ? 'Y' : 'N',
    memberDetailsVo: { memberType: account.memberType, memberId: account.userId, memberNm: account.name },
    defaultOrg,
    orgSalesmanVo: salesman && !isMakers
      ? { salesmanId: salesman.salesmanId, userSexCode: salesman.userSexCode, erpCode: salesman.erpCode, employeeNo: salesman.erpCode }
      : undefined,
    manufacturerSalesmanVo: salesman && isMakers
      ? { manufacturerSalesmanId: salesman.salesmanId, manufacturerNm: salesman.manufacturer }
      : undefined,
  }
}

user.get('/lht/user/getFrontUserInfoVo', c => ok(userInfo(c.get('world'), caller(c))))

user.get('/app/member/user/userInfo', (c) => {
  // Taken from the full record, so that both answers agree.
  const { loginId, userId, loginMobileId, memberDetailsVo } = userInfo(c.get('world'), caller(c))
  return ok({ loginId, userId, loginMobileId, memberDetailsVo })
})

user.get('/lht/user/getLhtFrontUserInfoVo', (c) => {
  const { account: { userId, name, mobile, salesmanId }, session } = caller(c)
  const salesman = c.get('world').salesmen.find(salesman => salesman.salesmanId === salesmanId)
  // The number's last four places come from the user id without its first letter: u11 gives 0011.
  // Without a salesman record gender comes out as 'WOMEN', since only 'MAN' leads to 'MEN'. The
  // creation time is the midnight 400 days back, so it moves on with each day.
  return ok({
    iconUrl: '',
    isBindWx: 'N',
    name,
    wechatNm: '',
    orgNm: organisationOf(session.orgId).orgNm,
    employeeNo: salesman?.erpCode ?? '',
    erpCode: salesman?.erpCode ?? '',
    userMobile: mobile,
    userName: name,
    gender: salesman?.userSexCode === 'MAN' ? 'MEN' : 'WOMEN',
    identityCardNum: `3301**********${userId.slice(1).padStart(4, '0')}`,
    createTime: timeText(midnight(400)),
  } satisfies PersonalData)
})

user.get('/lht/user/findResourceByLoginUser', c => ok(permissionTree(caller(c).account.rights)))

user.get('/lht/user/getOrgNameList', (c) => {
  const { account, session } = caller(c)
  return ok(account.orgIds.map((orgId): OrgNameItem => {
    const { merchantNm, abbreviation } = organisationOf(orgId)
    // The mark follows the session, not the organisation stored with the account.
    return { orgId, orgName: merchantNm, shortName: abbreviation, currentOrg: orgId === session.orgId }
  }))
})

user.get('/lht/user/changeOrg', (c) => {
  const { account, session } = caller(c)
  const orgId = c.req.query('mOrgId') ?? ''
  // This has to precede the writes, because the session's organisation decides what other requests
  // show.
  if (!account.orgIds.includes(orgId)) refuse('1', '您不属于该商家')
  // The session's id takes effect from the next request on; the account keeps the choice beside
  // it.
  account.orgId = session.orgId = orgId
  // The customer held in the session was set under the former organisation, so he is dropped with
  // it.
  session.buyersId = undefined
  return ok()
})
