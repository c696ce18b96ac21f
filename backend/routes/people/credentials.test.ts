/*
 * Checks how a code sent to a phone turns into a proof, and what that proof allows: resetting a
 * password or binding another number. Each test mixes refused attempts with accepted ones in a
 * fixed order, because a later success shows that the earlier refusals used nothing up.
 */
import { expect, test } from 'vitest'
import { digests, phone, prefix } from '../../phone.ts'

const mobile = '19900000001'

test('a password is reset by who has the phone, once, and its sessions end', async () => {
  const { send, ticket, session, logIn } = phone()
  const ask = await session('sales')
  await send(`${prefix}/smsQueue/front/savePlatformSmsQueue`, { mobile, signLoginId: 'sales' }, await ticket())
  // The operator route reveals the code that was sent, standing for reading it off the phone.
  const { data: { code } } = await send(`/operator/sms/${mobile}`)
  const verify = (loginId: string, code: string) =>
    send(`${prefix}/app/front/user/appFrontVerification`, { loginId, loginMobileId: mobile, code })
  expect((await verify('sales', '000000')).msg).toBe('验证码错误')
  // The code is right but belongs to another account's phone. This refusal must leave the code
  // usable, as the next step needs it.
  expect((await verify('fresh', code)).msg).toBe('账号与手机号不匹配')
  const { data: { proofToken } } = await verify('sales', code)
  expect((await verify('sales', code)).code, 'the code is good once').toBe('1')

  const reset = async (loginId: string, password: string, proofToken?: string) =>
    (await send(`${prefix}/app/front/user/updatePcFrontPassword`, { loginId, password: digests(password).password, proofToken })).code
  // In turn: no proof, an invented one, a real proof for another account, and an unknown account.
  // The real proof must survive all four for the reset below to succeed.
  for (const [loginId, token] of [['sales'], ['sales', 'made up'], ['fresh', proofToken], ['nobody', proofToken]])
    expect(await reset(loginId, 'stolen', token)).toBe('1')
  expect(await reset('sales', 'new one', proofToken)).toBe('0')
  expect(await reset('sales', 'another', proofToken), 'the proof is good once').toBe('1')
  // This session was opened before the reset, so the token must no longer be accepted.
  expect((await ask('/app/member/user/userInfo')).code).toBe('401')
  expect((await logIn('sales')).token).toBe('')
  expect((await logIn('sales', 'new one')).token).not.toBe('')
})

test('another phone is bound by who has the present one, to his own account only', async () => {
  const { send, session } = phone()
  const ask = await session('sales')
  const { data: { userId } } = await ask('/app/member/user/userInfo')
  const bind = async (loginMobileId: string, user = userId) =>
    (await ask('/app/front/user/bindMobile', { userId: user, loginMobileId })).msg
  // Returns just the answer's code. A success also leaves the proof in the session, which is why
  // bind does not pass one.
  const verify = async (mobile: string) => {
    await ask('/smsQueue/front/savePlatformSmsQueue', { mobile })
    const { data: { code } } = await send(`/operator/sms/${mobile}`)
    return (await ask('/app/front/user/appFrontVerification', { loginId: 'sales', loginMobileId: mobile, code })).code
  }
  const other = '13900001234'
  const unproven = '手机号验证已失效，请重新验证'
  expect(await bind(other)).toBe(unproven)
  // Having the new phone proves nothing: its code is right, but the account is still bound to the
  // old number.
  expect(await verify(other)).toBe('1')
  expect(await bind(other)).toBe(unproven)
  expect(await verify(mobile)).toBe('0')
  expect(await bind(other, 'somebody')).toBe('只能绑定本人账号')
  // The number is taken by another account. That is refused before the proof is spent, so the next
  // bind works with the same one.
  expect(await bind('19900000002'), 'a number can be corrected').toBe('该手机号已绑定其他账号')
  expect(await bind(other)).toBe('操作成功')
  expect(await bind(mobile), 'the proof is good once').toBe(unproven)
  expect((await ask('/app/member/user/userInfo')).data.loginMobileId).toBe(other)
})
