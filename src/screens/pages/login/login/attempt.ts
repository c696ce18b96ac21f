import type { CaptchaResult } from '@/records/captcha'
import { expiredAccount, unknownUser } from '@/core/request/answer-rules'
import { notSalesman } from '@/core/session/sign-in'

/** What the user does before anything is sent. */
export interface StepsBefore {
  isAgreed: () => Promise<boolean>
  verify: () => Promise<CaptchaResult | undefined>
}

/** Gives the step back as one that does nothing while it still runs: a second tap is no second attempt. */
export function oneAtATime(step: () => Promise<void>): () => Promise<void> {
  let isRunning = false
  return async () => {
    if (isRunning)
      return
    isRunning = true
    await step().finally(() => { isRunning = false })
  }
}

/** What the request client leaves to the login page to tell. */
const untold = [expiredAccount, unknownUser, notSalesman]

/** Why a login has failed, unless the user knows already. */
export function untoldReason(failure: unknown): string | undefined {
  const { data, msg = data?.msg } = failure as { msg?: string, data?: { msg?: string } | null }
  return untold.find(reason => reason === msg)
}
