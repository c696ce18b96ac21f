/*
 * Checks who is let in by `recogniseCaller` and what a session remembers. The tests log in through
 * `phone`, change the world with operator calls, and then repeat a request to see its code change.
 * Refusals are read from the envelope's code, as their HTTP status stays 200.
 */
import { describe, expect, test } from 'vitest'
import { createApp } from './app.ts'
import { phone, prefix } from './phone.ts'

describe('a session', () => {
  test('is needed, may end, and belongs to a salesman', async () => {
    const { send, session } = phone()
    expect((await send(`${prefix}/lht/user/getOrgNameList`)).code).toBe('401')
    const buyer = await session('buyer')
    expect((await buyer('/lht/user/getFrontUserInfoVo')).data.memberDetailsVo.memberType).toBe('BUYERS')
    // A buyer has a valid session, so he gets 403 for a salesman's path, not the 401 of a missing
    // session.
    expect((await buyer('/lht/user/getOrgNameList')).code).toBe('403')
    const sales = await session('sales')
    expect((await sales('/lht/user/getOrgNameList')).data).toHaveLength(1)
    await send('/operator/sessions/end', {})
    expect(await sales('/lht/user/getOrgNameList')).toMatchObject({ status: 200, code: '401' })
  })

  test('serves only the salesman\'s own customers', async () => {
    const { session } = phone()
    const select = async (loginId: string) =>
      (await (await session(loginId))('/app/member/user/selectBranch?ettleAccountId=e1001&buyersUserId=b1001-u1')).code
    // The same customer is asked for by two salesmen, so only the salesman can make the
    // difference.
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
    // The first request gives up the frozen customer and says so with 9; the second finds no
    // served customer in the session and succeeds.
    expect([await cart(), await cart()]).toEqual(['9', '0'])
  })

  test('is unknown in another world', async () => {
    const app = createApp()
    const { token } = await phone(app, 'one').logIn('sales')
    const ask = async (world: string) =>
      (await phone(app, world).send(`${prefix}/lht/user/getOrgNameList`, undefined, { 'x-access-token-header': token })).code
    // Both phones use one app, so the token fails in the second world because sessions are kept
    // per world.
    expect([await ask('one'), await ask('two')]).toEqual(['0', '401'])
  })
})
