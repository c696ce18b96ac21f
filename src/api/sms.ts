import type { CaptchaResult } from '@/records/captcha'
import { $_api } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

export interface SmsRequest {
  mobile: string
  cont?: string
  position?: number
  signLoginId?: string
}

/** Sends a code to a phone once the human verification has passed. */
export const savePlatformSmsQueueWithTicket = (sms: SmsRequest, { code, randomStr }: CaptchaResult) =>
  $_http.Api($_api.savePlatformSmsQueue, sms, 'POST', {
    header: { 'x-validate-ticket': encodeURIComponent(code), 'x-random-str': String(randomStr) },
  })
