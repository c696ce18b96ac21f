import type { SmsRequest } from '@/api/people/sms'
import type { CaptchaResult } from '@/records/people/captcha'
import type { WaitStyle } from './resend-wait'
import { savePlatformSmsQueue, savePlatformSmsQueueWithTicket } from '@/api/people/sms'
import { usePage } from '@/core/navigation'
import { oneAtATime } from '@/core/sending/one-at-a-time'
import { $_msg } from '@/core/util/toast'
import { useResendWait } from './resend-wait'

interface Steps {
  /** Tells the user what is missing before a code can be sent. */
  isReady: () => boolean | Promise<boolean>
  /** Where a code goes to. */
  sms: () => SmsRequest
  /** The human verification, where one comes first. */
  verify?: () => Promise<CaptchaResult | undefined>
  success?: string
  wait?: WaitStyle
}

/** Sends codes to a phone; the countdown belongs on the code button. */
export function useSmsCode({ isReady, sms, verify, success = '发送短信成功', wait }: Steps) {
  const { behindMask } = usePage()
  const { countdown, countDown } = useResendWait(wait)

  async function send() {
    if (!verify)
      return behindMask(savePlatformSmsQueue(sms()))
    const captcha = await verify()
    return captcha && behindMask(savePlatformSmsQueueWithTicket(sms(), captcha))
  }

  const getSaveSmsQueue = oneAtATime(async () => {
    // The request client tells why a code was not sent.
    if (!await isReady() || !await send().catch(() => undefined))
      return
    void $_msg(success)
    countDown()
  })

  return { countdown, getSaveSmsQueue }
}
