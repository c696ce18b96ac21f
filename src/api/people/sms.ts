import type { CaptchaResult } from '@/records/people/captcha'
import { change } from '@/core/client'
import { captchaHeader } from '@/core/session/captcha'

export interface SmsRequest {
  mobile: string
  cont?: string
  position?: number
  signLoginId?: string
}

/** The request for a code that is bound to no account. */
export const smsTo = (mobile: string): SmsRequest => ({ mobile, cont: '', position: 1 })

/** Sends a code to a phone, for who is signed in. */
export const savePlatformSmsQueue = (sms: SmsRequest) =>
  change.post('smsQueue/front/savePlatformSmsQueue', sms)

/** Sends a code to a phone once the human verification has passed. */
export const savePlatformSmsQueueWithTicket = (sms: SmsRequest, captcha: CaptchaResult) =>
  change.Api('smsQueue/front/savePlatformSmsQueue', sms, 'POST', { header: captchaHeader(captcha) })
