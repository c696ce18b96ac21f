import type { VerificationResult } from '../../../src/records/people/verification.ts'
import { ok, refuse } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { unproven } from '../../world/people/doorkeeper.ts'

/** What an account is entered with: its password and its phone. */
export const credentials = family()

credentials.post('/app/front/user/appFrontVerification', async (c) => {
  const { accounts, door } = c.get('world')
  const asker = c.get('caller')
  const { loginId, loginMobileId = '', code = '' } = await bodyOf<{ loginId: string, loginMobileId: string, code: string }>(c)
  // The code is checked first, so that nobody learns whose phone it is without having it.
  door.checkSms(loginMobileId, String(code))
  const account = accounts.find(account => account.loginId === loginId)
  const own = asker && account === asker.account ? asker : undefined
  const isFirstPhone = own && !own.account.mobile
  if (!account || (account.mobile !== loginMobileId && !isFirstPhone)) refuse('1', '账号与手机号不匹配')
  door.useSms(loginMobileId, String(code))
  if (isFirstPhone) return ok({} satisfies VerificationResult)

  const proofToken = door.issueProof(account)
  if (own) own.session.proofToken = proofToken
  return ok({ proofToken } satisfies VerificationResult)
})

const checkDigest = (password: unknown) =>
  typeof password === 'string' && /^[0-9a-f]{32}$/.test(password) ? password : refuse('1', '密码格式不正确')

credentials.post('/user/updateUserPassword', async (c) => {
  const { account } = caller(c)
  account.password = checkDigest((await bodyOf<{ password: string }>(c)).password)
  return ok()
})

credentials.post('/app/front/user/updatePcFrontPassword', async (c) => {
  const { accounts, door } = c.get('world')
  const { loginId = '', password, proofToken = '' } = await bodyOf<{ loginId: string, password: string, proofToken: string }>(c)
  const digest = checkDigest(password)
  const account = accounts.find(account => account.loginId === loginId) ?? refuse('1', unproven)
  door.useProof(proofToken, account)
  account.password = digest
  door.endSessions(loginId)
  return ok()
})

/**
 * The path needs no login, so the account is protected here: only its own user may bind a number to it, and may replace a
 * number only if he has the phone with the old one.
 */
credentials.post('/app/front/user/bindMobile', async (c) => {
  const { accounts, door } = c.get('world')
  const { account, session } = caller(c)
  const { userId, loginMobileId = '' } = await bodyOf<{ userId: string, loginMobileId: string }>(c)
  const proofToken = session.proofToken ?? ''
  if (userId !== account.userId) refuse('1', '只能绑定本人账号')
  if (account.mobile) door.checkProof(proofToken, account)
  if (!/^1[3-9]\d{9}$/.test(loginMobileId)) refuse('1', '手机号不正确')
  if (accounts.some(other => other !== account && other.mobile === loginMobileId)) refuse('1', '该手机号已绑定其他账号')
  // A number that is refused can be corrected with the same proof.
  if (account.mobile) door.useProof(proofToken, account)
  account.mobile = loginMobileId
  return ok()
})
