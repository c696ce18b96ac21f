/*
 * Signs a user in with a mobile number and the code sent to it. `loginByMobile` checks the input
 * and the agreements, `send` asks the server whether the login is allowed and then logs in, and
 * only a returned user leads on to the tabs.
 */
import type { StepsBefore } from './attempt'
import type { UserInfo } from '@/records/people/user'
import { reactive } from 'vue'
import { loginByCode } from '@/api/people/login'
import { usePage } from '@/core/navigation'
import { oneAtATime } from '@/core/sending/one-at-a-time'
import { $_msg } from '@/core/util/toast'
import { untoldReason } from './attempt'
import { getCheckLoginRes } from './login-check'
import { loginSuccess, prepareTabs } from './login-success'

export function useSmsLogin({ isAgreed }: Pick<StepsBefore, 'isAgreed'>) {
  const { behindMask } = usePage()
  const form = reactive({ mobile: '', code: '' })

  const loginByMobile = oneAtATime(async () => {
    if (!form.mobile)
      return void $_msg('请输入手机号')
    if (!form.code)
      return void $_msg('请输入验证码')
    // Refused agreements give false and a failed login gives undefined; both stop before
    // `loginSuccess`.
    const user = await isAgreed() && await send()
    if (user)
      await loginSuccess(user.loginId)
  })

  async function send(): Promise<UserInfo | undefined> {
    prepareTabs()
    try {
      // The same number and code serve as proof for the check and as the login itself.
      const login = { loginMobileId: form.mobile, validateCode: form.code }
      const { allowed, entry } = await getCheckLoginRes({ loginId: form.mobile, loginType: 'PHONE' }, login)
      // Only the presence of `entry` counts here: after the user has confirmed, the number and
      // code in the form go through the check again.
      if (entry)
        return await send()
      return allowed ? await behindMask(loginByCode(login)) : undefined
    }
    catch (failure) {
      void $_msg(untoldReason(failure))
      // The failure ends here, so the caller sees no more than a missing user.
      return undefined
    }
  }

  return { form, loginByMobile }
}
