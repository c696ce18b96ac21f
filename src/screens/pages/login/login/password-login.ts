/*
 * Signs a user in with account and password. `login` goes through the input, the agreements, the
 * hashing module and the captcha in turn and stops at the first that fails. `loginApi` then asks
 * whether the login is allowed and sends it, and a user who confirms another company goes round
 * once more with the login given for it. The shared `form` carries the account through all of
 * this, so a replaced account is also the one that is kept.
 */
import type { StepsBefore } from './attempt'
import type { CaptchaResult } from '@/records/people/captcha'
import type { UserInfo } from '@/records/people/user'
import { reactive } from 'vue'
import { loginByAccount } from '@/api/people/login'
import { usePage } from '@/core/navigation'
import { expiredAccount } from '@/core/request/answer-rules'
import type { passwordDigests } from '@/core/session/password-digests'
import { rememberedAccounts } from '@/core/session/remembered-accounts'
import { isPromoter } from '@/core/session/role'
import { $_msg } from '@/core/util/toast'
import { storage } from '@/core/storage'
import { oneAtATime } from '@/core/sending/one-at-a-time'
import { findRights } from '@/components/user/user-data'
import { untoldReason } from './attempt'
import ExpiredDialog from './ExpiredDialog.vue'
import { getCheckLoginRes } from './login-check'
import { loginSuccess, prepareTabs } from './login-success'

export function usePasswordLogin({ isAgreed, verify }: StepsBefore) {
  const { askOverPage, behindMask } = usePage()
  const form = reactive({ account: '', password: '', isRemembered: false })

  const login = oneAtATime(async () => {
    if (!form.account.trim())
      return void $_msg('请输入登录账号')
    if (!form.password.trim())
      return void $_msg('请输入密码')
    if (!await isAgreed())
      return
    // Only who signs in needs the hashing.
    const hashing = await import('@/core/session/password-digests').catch(() => undefined)
    // Stopping here spares the user a captcha for a login that could not be sent.
    if (!hashing)
      return void $_msg('网络错误')
    const captcha = await verify()
    // A captcha that was given up leaves `captcha` undefined, and nothing is sent.
    const user = captcha && await loginApi(hashing.passwordDigests(form.password), captcha)
    // `form.account` is read only now, because `loginApi` may have replaced it.
    if (user)
      await loginSuccess(form.account)
  })

  // Gives the user after a login, or undefined when it was refused, declined or failed. Failures
  // are told here and do not reach `login`.
  async function loginApi(digests: ReturnType<typeof passwordDigests>, captcha: CaptchaResult): Promise<UserInfo | undefined> {
    prepareTabs()
    try {
      const loginId = form.account.trim()
      const { allowed, entry } = await getCheckLoginRes({ loginId, loginType: 'ACCOUNT' }, digests)
      if (entry) {
        // The next round reads its `loginId` from the form, so the account must be replaced before
        // the call.
        form.account = entry.loginId
        // The password given for the entry stands for both digests and is not hashed here. The
        // captcha is the one already solved.
        return await loginApi({ password: entry.password, password2: entry.password }, captcha)
      }
      // This is also where a user ends up who declined to enter the other company.
      if (!allowed)
        return undefined
      return await behindMask(signIn({ loginId, ...digests }, captcha))
    }
    catch (failure) {
      // An expired account gets a dialog of its own; it is not awaited, so the attempt ends while
      // the dialog is open.
      const reason = untoldReason(failure)
      if (reason === expiredAccount)
        void askOverPage(ExpiredDialog, {})
      else
        void $_msg(reason)
      return undefined
    }
  }

  // Keeping the login is part of this promise, so the mask stays up until that is done too.
  async function signIn(login: Parameters<typeof loginByAccount>[0], captcha: CaptchaResult): Promise<UserInfo> {
    const user = await loginByAccount(login, captcha)
    await keepLogin(form)
    return user
  }

  return { form, login }
}

/**
 * Failures to remember the account or to find the rights are swallowed; otherwise `loginApi` would
 * report a login that succeeded as failed.
 */
async function keepLogin({ account, password }: { account: string, password: string }) {
  // A phone that cannot keep the password still lets its user in.
  await rememberedAccounts.remember({ accountNumber: account, password }).catch(() => {})
  // Without an answer the user has no rights yet; the home page asks again.
  if (!isPromoter())
    await findRights().catch(() => {})
  storage.set('loginId', account)
}
