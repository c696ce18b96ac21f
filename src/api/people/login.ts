import type { passwordDigests } from '@/core/session/password-digests'
import type { CaptchaResult } from '@/records/people/captcha'
import type { LoginCheckInfo } from '@/records/people/user'
import { ask, change } from '@/core/client'
import { captchaHeader } from '@/core/session/captcha'
import { signIn } from '@/core/signing-in/sign-in'

type AccountLogin = { loginId: string } & ReturnType<typeof passwordDigests>
interface CodeLogin { loginMobileId: string, validateCode: string }

/** What shows that it is the user himself who signs in. */
export type LoginProof = Omit<AccountLogin, 'loginId'> | CodeLogin

export const checkLogin = (login: { loginId: string, loginType: 'ACCOUNT' | 'PHONE' }) =>
  ask.get<LoginCheckInfo>('lht/user/front/checkLogin', login, { needsData: true, keepsNull: true })

/**
 * Joins the company that the check has named, and gives a password for the login that follows. The check's record goes
 * back unchanged, and the proof stays good for the login.
 */
export const confirmEntry = (info: LoginCheckInfo, proof: LoginProof) =>
  change.post<{ loginId: string, password: string }>('lht/user/front/confirmEntry', { ...proof, ...info }, { needsData: true })

export const loginByAccount = (login: AccountLogin, captcha: CaptchaResult) =>
  signIn('lht/user/front/login', login, { header: captchaHeader(captcha) })

export const loginByCode = (login: CodeLogin) =>
  signIn('app/front/user/loginByMobile', login)
