/*
 * Signs users in by password, one-time pass or phone code, and settles a pending invitation into
 * another company. Each login proves the account first and then ends in enter, which applies the
 * barrier and opens the session. An invited user goes through checkLogin and confirmEntry
 * beforehand; confirmEntry moves the account and returns a pass that the login route accepts in
 * place of the password.
 */
import type { Context } from 'hono'
import type { LoginCheckInfo } from '../../../src/records/people/user.ts'
import type { Env } from '../../caller.ts'
import type { Account } from '../../world/people/people.ts'
import { ok, refuse } from '../../answer.ts'
import { bodyOf, family } from '../../caller.ts'
import { salted } from '../../passwords.ts'
import { organisationOf } from '../../world/people/organisations.ts'
import { barrier } from '../../world/people/standing.ts'

export const login = family()

/** The verification's result comes in two headers. */
export function checkCaptcha(c: Context<Env>) {
  const { door, settings } = c.get('world')
  const ticket = c.req.header('x-validate-ticket') ?? ''
  // Tickets with this prefix never reach door.useTicket; the acceptCaptchaFallback setting alone
  // decides whether they pass.
  if (ticket.startsWith('terror_1001_')) {
    if (!settings.acceptCaptchaFallback) refuse('1', '安全验证未能加载，请检查网络后重试')
  }
  else if (!door.useTicket(ticket, c.req.header('x-random-str') ?? '')) {
    refuse('1', '安全验证已失效，请重新验证')
  }
}

/** Opens a session and hands its token over in the header of the answer. */
function enter(c: Context<Env>, account: Account) {
  // The barrier comes before door.open, so a barred account gets no session.
  const barred = barrier(c.get('world'), account)
  if (barred) refuse(...barred)
  const token = c.get('world').door.open({ loginId: account.loginId, orgId: account.orgId })
  return ok({ loginId: account.loginId }, { 'x-access-token-header': token })
}

// An unknown account passes here, so that nobody can find out which accounts exist.
login.get('/lht/user/front/checkLogin', (c) => {
  const { loginId, loginType } = c.req.query()
  // Only 'PHONE' searches by number; any other loginType is taken as a login id.
  const account = c.get('world').accounts.find(account => (loginType === 'PHONE' ? account.mobile : account.loginId) === loginId)
  if (!account?.invitedBy) return ok({ isLogin: 'Y', orgNm: '' } satisfies LoginCheckInfo)
  return ok({
    isLogin: 'N',
    orgNm: organisationOf(account.invitedBy).merchantNm,
    loginId: account.loginId,
    mOrgId: account.invitedBy,
  } satisfies LoginCheckInfo)
})

interface Digests { password: string, password2: string }
interface CodeLogin { loginMobileId: string, validateCode: string }

/**
 * Both digests must lead to the stored one: password as it stands, password2 after salting. A
 * missing password2 counts as empty.
 */
const isPasswordOf = (account: Account, { password, password2 = '' }: Partial<Digests>) =>
  password === account.password && salted(password2) === account.password

// Confirming an entry returns a token, so it asks for the same proof as a login.
login.post('/lht/user/front/confirmEntry', async (c) => {
  const { accounts, door } = c.get('world')
  const { loginId, mOrgId, loginMobileId, validateCode, ...digests } = await bodyOf<LoginCheckInfo & Digests & CodeLogin>(c)
  // The invitation must still be pending and come from the very company the client names, so a
  // stale answer from checkLogin is refused.
  const account = accounts.find(account => account.loginId === loginId && account.invitedBy && account.invitedBy === mOrgId)
  if (!account?.invitedBy) refuse('1', '入职信息已失效，请重新登录')
  // checkSms leaves the code valid, since the user may still need it for loginByMobile. A number
  // that isn't the account's falls through to the password check.
  if (loginMobileId && loginMobileId === account.mobile) door.checkSms(loginMobileId, String(validateCode))
  else if (!isPasswordOf(account, digests)) refuse('1', '账号或密码错误')
  account.orgId = account.invitedBy
  account.orgIds.push(account.invitedBy)
  // Cleared last, because the two lines above read it. Once it is gone, a repeated confirmation
  // finds no invitation.
  account.invitedBy = undefined
  return ok({ loginId, password: door.issuePass(account.loginId) })
})

login.post('/lht/user/front/login', async (c) => {
  const { accounts, door } = c.get('world')
  const { loginId, password = '', password2 = '' } = await bodyOf<{ loginId: string } & Digests>(c)
  // The ticket is used before the password is looked at, so every attempt needs a new one, even
  // after a mistyped password.
  checkCaptcha(c)
  const account = accounts.find(account => account.loginId === loginId)
  const isRight = account
    && (isPasswordOf(account, { password, password2 }) || (password === password2 && door.usePass(account.loginId, password)))
  return isRight ? enter(c, account) : refuse('1', '账号或密码错误')
})

login.post('/app/front/user/loginByMobile', async (c) => {
  const { accounts, door } = c.get('world')
  const { loginMobileId = '', validateCode = '' } = await bodyOf<CodeLogin>(c)
  // The code is spent before the account is looked up, so it is gone even when the number belongs
  // to nobody.
  door.useSms(loginMobileId, String(validateCode))
  const account = accounts.find(account => account.mobile === loginMobileId)
  return account ? enter(c, account) : refuse('1', '该手机号未绑定账号')
})
