import type { CaptchaResult } from '@/records/people/captcha'
import { expiredAccount, unknownUser } from '@/core/request/answer-rules'
import { notSalesman } from '@/core/signing-in/sign-in'

/** What the user does before anything is sent. */
export interface StepsBefore {
  isAgreed: () => Promise<boolean>
  verify: () => Promise<CaptchaResult | undefined>
}

/** What the request client leaves to the login page to tell. */
const untold = [expiredAccount, unknownUser, notSalesman]

/** Why a login has failed, unless the user knows already. */
export function untoldReason(failure: unknown): string | undefined {
  const { data, msg = data?.msg } = failure as { msg?: string, data?: { msg?: string } | null }
  return untold.find(reason => reason === msg)
}
