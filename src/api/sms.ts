import type { CaptchaResult } from '@/records/captcha'
import { $_http } from '@/core/request/client'
import { captchaHeader } from '@/core/session/captcha'

export interface SmsRequest {
  mobile: string
  cont?: string
  position?: number
  signLoginId?: string
}

/** Sends a code to a phone once the human verification has passed. */
export const savePlatformSmsQueueWithTicket = (sms: SmsRequest, captcha: CaptchaResult) =>
  $_http.Api('smsQueue/front/savePlatformSmsQueue', sms, 'POST', { header: captchaHeader(captcha) })
