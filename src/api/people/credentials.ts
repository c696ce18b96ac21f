import type { VerificationResult } from '@/records/people/verification'
import { change } from '@/core/client'
import { $_msg } from '@/core/util/toast'

/** Shows by the code sent to a number that the account's user has its phone. */
export async function appFrontVerification(proof: { loginId: string, loginMobileId: string, code: string }) {
  const answer = await change.post<VerificationResult>('app/front/user/appFrontVerification', proof)
  const { code = 0 } = answer.data ?? {}
  if (Number(code) !== 0) {
    void $_msg('验证码错误')
    throw { code, msg: '验证码错误' }
  }
  return answer
}

/** Changes the password of who is signed in. */
export const updateUserPassword = (password: string) =>
  change.post('user/updateUserPassword', { password })

/** Sets the password of an account whose phone has been verified. */
export const updatePcFrontPassword = (reset: { loginId: string, password: string, proofToken?: string }) =>
  change.post('app/front/user/updatePcFrontPassword', reset)
