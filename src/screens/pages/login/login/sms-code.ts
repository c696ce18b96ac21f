/*
 * Sends a login code to the mobile number in the form that the caller owns. Agreements, number and
 * captcha are settled first, and the wait for the next code begins only after a code has been
 * sent.
 */
import type { StepsBefore } from './attempt'
import { savePlatformSmsQueueWithTicket } from '@/api/sms'
import { isMobile } from '@/core/util/checks'
import { $_msg } from '@/core/util/toast'
import { oneAtATime } from './attempt'
import { useCountdown } from './countdown'

export function useSmsCode(form: { mobile: string, code: string }, { isAgreed, verify }: StepsBefore) {
  const { countdown, countDown, stop } = useCountdown()

  const getSaveSmsQueue = oneAtATime(async () => {
    if (!await isAgreed())
      return
    stop()
    if (!isMobile(form.mobile))
      return void $_msg('手机号不正确')
    // A code from an earlier message is cleared before the new one is asked for, even if the
    // captcha is then given up.
    form.code = ''
    const captcha = await verify()
    if (!captcha)
      return
    // The request client tells why a code was not sent.
    const sent = await savePlatformSmsQueueWithTicket({ mobile: form.mobile, cont: '', position: 1 }, captcha).catch(() => undefined)
    // A failed request ends here without starting the wait.
    if (!sent)
      return
    void $_msg('发送短信成功')
    countDown()
  })

  return { countdown, getSaveSmsQueue }
}
