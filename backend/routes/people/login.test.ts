/*
 * Covers the ways into an account: password, code sent to a phone, and the one-time pass given on
 * joining another company. A password login also needs a verification ticket, so helpers fetch a
 * new one wherever the refusal under test should come from something else.
 */
import { describe, expect, test } from 'vitest'
import { digests, phone, prefix } from '../../phone.ts'

describe('signing in', () => {
  // The columns are title, login id, password, verification headers and expected refusal.
  // Undefined leaves the verification to logIn, while {} sends none. Wrong password and unknown
  // account must read alike. The expired account has the right password, so its refusal comes from
  // the barrier after it.
  test.each([
    ['a wrong password', 'sales', 'wrong', undefined, { code: '1', msg: '账号或密码错误' }],
    ['an unknown account', 'nobody', '123456', undefined, { code: '1', msg: '账号或密码错误' }],
    ['an expired account', 'expired', '123456', undefined, { code: '3', msg: '您的账号已超过服务期限，请联系管理员' }],
    ['no verification', 'sales', '123456', {}, { code: '1', msg: '安全验证已失效，请重新验证' }],
    [
      'a made-up verification',
      'sales',
      '123456',
      { 'x-validate-ticket': 'terror_1001_1700000000', 'x-random-str': '@x' },
      { code: '1', msg: '安全验证未能加载，请检查网络后重试' },
    ],
  ])('is refused with %s', async (_, loginId, password, proof, refusal) => {
    const answer = await phone().logIn(loginId, password, proof)
    expect(answer).toMatchObject({ ...refusal, token: '' })
  })

  test('takes a verification once', async () => {
    const { ticket, logIn } = phone()
    const proof = await ticket()
    // Both calls send the same headers and the right password, so only the spent ticket can
    // explain the second refusal.
    expect((await logIn('sales', '123456', proof)).code).toBe('0')
    expect((await logIn('sales', '123456', proof)).code).toBe('1')
  })

  test('goes through the entry into another company', async () => {
    const { send, ticket } = phone()
    const check = await send(`${prefix}/lht/user/front/checkLogin?loginId=joining&loginType=ACCOUNT`)
    expect(check.data).toMatchObject({ isLogin: 'N', orgNm: '宁波沐溪医药有限公司' })
    // The answer's password is a one-time pass and not the user's own.
    const { data: { loginId, password } } = await send(`${prefix}/lht/user/front/confirmEntry`, { ...check.data, ...digests('123456') })
    // Sending the pass as both password and password2 is what makes the login route try it as a
    // pass. A new ticket per call ensures the second refusal below is about the pass.
    const enter = async () => send(`${prefix}/lht/user/front/login`, { loginId, password, password2: password }, await ticket())
    const { token } = await enter()
    const user = await send(`${prefix}/lht/user/getFrontUserInfoVo`, undefined, { 'x-access-token-header': token })
    // Confirming moved the account, so the session opens in the company that invited it.
    expect(user.data.defaultOrg.orgId).toBe('1003')
    expect((await enter()).code, 'the pass is good once').toBe('1')
  })

  test('confirms an entry only for who could sign in, and leaves his code good for that', async () => {
    const { send, ticket } = phone()
    const mobile = '19900000008'
    const sendCode = async (mobile: string): Promise<string> => {
      await send(`${prefix}/smsQueue/front/savePlatformSmsQueue`, { mobile, cont: '', position: 1 }, await ticket())
      return (await send(`/operator/sms/${mobile}`)).data.code
    }
    const check = async () => (await send(`${prefix}/lht/user/front/checkLogin?loginId=${mobile}&loginType=PHONE`)).data
    const info = await check()
    const own = { loginMobileId: mobile, validateCode: await sendCode(mobile) }
    const strangers = { loginMobileId: '19900000001', validateCode: await sendCode('19900000001') }
    // Four proofs that must fail: none, a wrong password, a wrong code, and a code that is valid
    // but for a phone other than this account's.
    for (const proof of [{}, digests('wrong'), { ...own, validateCode: '000000' }, strangers])
      expect(await send(`${prefix}/lht/user/front/confirmEntry`, { ...info, ...proof })).toMatchObject({ code: '1', data: null })
    // The refused attempts must leave the invitation pending.
    expect((await check()).isLogin).toBe('N')

    expect((await send(`${prefix}/lht/user/front/confirmEntry`, { ...info, ...own })).code).toBe('0')
    // The same code is used again here: confirming merely checks it, and the login is what spends
    // it.
    expect((await send(`${prefix}/app/front/user/loginByMobile`, own)).token).not.toBe('')
  })

  test('works with the code sent to the phone', async () => {
    const { send, ticket } = phone()
    const mobile = '19900000001'
    await send(`${prefix}/smsQueue/front/savePlatformSmsQueue`, { mobile, cont: '', position: 1 }, await ticket())
    const { data: { code } } = await send(`/operator/sms/${mobile}`)
    const enter = (validateCode: string) => send(`${prefix}/app/front/user/loginByMobile`, { loginMobileId: mobile, validateCode })
    // A wrong guess must not use up the real code, which is entered next.
    expect((await enter('000000')).msg).toBe('验证码错误')
    expect((await enter(code)).token).not.toBe('')
  })
})
