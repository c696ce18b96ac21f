import { describe, expect, test } from 'vitest'
import { createApp } from './app.ts'
import { phone, prefix } from './phone.ts'

describe('signing in', () => {
  test.each([
    ['a wrong password', 'sales', 'wrong', undefined, { code: '1', msg: '账号或密码错误' }],
    ['an unknown account', 'nobody', '123456', undefined, { code: '1', msg: '账号或密码错误' }],
    ['an expired account', 'expired', '123456', undefined, { code: '3', msg: '您的账号已超过服务期限，请联系管理员' }],
    ['no verification', 'sales', '123456', {}, { code: '1', msg: '安全验证已失效，请重新验证' }],
    ['a made-up verification', 'sales', '123456', { 'x-validate-ticket': 'terror_1001_1700000000', 'x-random-str': '@x' }, { code: '1', msg: '安全验证未能加载，请检查网络后重试' }],
  ])('is refused with %s', async (_, loginId, password, proof, refusal) => {
    const answer = await phone().logIn(loginId, password, proof)
    expect(answer).toMatchObject({ ...refusal, token: '' })
  })

  test('takes a verification once', async () => {
    const { ticket, logIn } = phone()
    const proof = await ticket()
    expect((await logIn('sales', '123456', proof)).code).toBe('0')
    expect((await logIn('sales', '123456', proof)).code).toBe('1')
  })

  test('goes through the entry into another company', async () => {
    const { send, ticket } = phone()
    const check = await send(`${prefix}/lht/user/front/checkLogin?loginId=joining&loginType=ACCOUNT`)
    expect(check.data).toMatchObject({ isLogin: 'N', orgNm: '宁波沐溪医药有限公司' })
    const { data: { loginId, password } } = await send(`${prefix}/lht/user/front/confirmEntry`, check.data)
    const enter = async () => send(`${prefix}/lht/user/front/login`, { loginId, password, password2: password }, await ticket())
    const { token } = await enter()
    const user = await send(`${prefix}/lht/user/getFrontUserInfoVo`, undefined, { 'x-access-token-header': token })
    expect(user.data.defaultOrg.orgId).toBe('1003')
    expect((await enter()).code, 'the pass is good once').toBe('1')
  })

  test('works with the code sent to the phone', async () => {
    const { send, ticket } = phone()
    const mobile = '19900000001'
    await send(`${prefix}/smsQueue/front/savePlatformSmsQueue`, { mobile, cont: '', position: 1 }, await ticket())
    const { data: { code } } = await send(`/operator/sms/${mobile}`)
    const enter = (validateCode: string) => send(`${prefix}/app/front/user/loginByMobile`, { loginMobileId: mobile, validateCode })
    expect((await enter('000000')).msg).toBe('验证码错误')
    expect((await enter(code)).token).not.toBe('')
  })
})

describe('a session', () => {
  test('is needed, may end, and belongs to a salesman', async () => {
    const { send, session } = phone()
    expect((await send(`${prefix}/lht/user/getOrgNameList`)).code).toBe('401')
    const buyer = await session('buyer')
    expect((await buyer('/lht/user/getFrontUserInfoVo')).data.memberDetailsVo.memberType).toBe('BUYERS')
    expect((await buyer('/lht/user/getOrgNameList')).code).toBe('403')
    const sales = await session('sales')
    expect((await sales('/lht/user/getOrgNameList')).data).toHaveLength(1)
    await send('/operator/sessions/end', {})
    expect(await sales('/lht/user/getOrgNameList')).toMatchObject({ status: 200, code: '401' })
  })

  test('serves only the salesman\'s own customers', async () => {
    const { session } = phone()
    const select = async (loginId: string) => (await (await session(loginId))('/app/member/user/selectBranch?ettleAccountId=e1001&buyersUserId=b1001-u1')).code
    expect(await select('sales')).toBe('0')
    expect(await select('fresh')).toBe('1')
  })

  test('loses a customer who can no longer be served', async () => {
    const { send, session } = phone()
    const sales = await session('sales')
    const cart = async () => (await sales('/app/member/normalShoppingFlow/getCart')).code
    await sales('/app/member/user/selectBranch?ettleAccountId=e1001&buyersUserId=b1001-u1')
    expect(await cart()).toBe('0')
    await send('/operator/customers/b1001/freeze', {})
    expect([await cart(), await cart()]).toEqual(['9', '0'])
  })

  test('is unknown in another world', async () => {
    const app = createApp()
    const { token } = await phone(app, 'one').logIn('sales')
    const ask = async (world: string) => (await phone(app, world).send(`${prefix}/lht/user/getOrgNameList`, undefined, { 'x-access-token-header': token })).code
    expect([await ask('one'), await ask('two')]).toEqual(['0', '401'])
  })
})

test('the figures follow an order on its way', async () => {
  const { send, session } = phone()
  const sales = await session('sales')
  const figures = async () => (await sales('/lht/app/workBench/monthTotalBySalesman')).data
  const before = await figures()
  expect(before.dayTop.orderTotal).toBeGreaterThan(20)

  const { data: waiting } = await send('/operator/orders?state=WAIT_SEND&salesmanId=s1')
  expect((await send(`/operator/orders/${waiting[0].orderNum}/ship`, {})).code).toBe('0')
  const after = await figures()
  expect(after.orderTopVo.sendNum).toBe(before.orderTopVo.sendNum + 1)
  expect(after.dayTop).toEqual(before.dayTop)
  expect((await send(`/operator/orders/${waiting[0].orderNum}/pay`, {})).code, 'a sent order waits for no payment').toBe('1')
})

test('an endpoint that is not there names itself', async () => {
  const sales = await phone().session('sales')
  expect(await sales('/lht/nothing')).toMatchObject({ status: 404, msg: `没有这个接口：${prefix}/lht/nothing` })
})
