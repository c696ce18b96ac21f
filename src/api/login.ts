import type { passwordDigests } from '@/core/session/password-digests'
import type { CaptchaResult } from '@/records/captcha'
import type { LoginCheckInfo } from '@/records/user'
import { $_http } from '@/core/request/client'
import { captchaHeader } from '@/core/session/captcha'
import { signIn } from '@/core/session/sign-in'

export const checkLogin = (login: { loginId: string, loginType: 'ACCOUNT' | 'PHONE' }) =>
  $_http.get<LoginCheckInfo>('lht/user/front/checkLogin', login, { needsData: true })

/** Joins the company that the check has named; gives a password for the login that follows. */
export const confirmEntry = (info: LoginCheckInfo) =>
  $_http.post<{ loginId: string, password: string }>('lht/user/front/confirmEntry', info, { needsData: true })

export const loginByAccount = (login: { loginId: string } & ReturnType<typeof passwordDigests>, captcha: CaptchaResult) =>
  signIn('lht/user/front/login', login, { header: captchaHeader(captcha) })

export const loginByCode = (login: { loginMobileId: string, validateCode: string }) =>
  signIn('app/front/user/loginByMobile', login)
