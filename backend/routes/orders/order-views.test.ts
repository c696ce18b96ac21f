/*
 * Places one order of a promoter and one of a team member, then checks for each login which of
 * them it can open and which its lists contain. Opening and listing follow different rules, so
 * they are expected separately.
 */
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

const [promoter, member] = ['s4', 's2']

test.each([
  {
    loginId: 'sales',
    who: 'leads the member and has the right to promoters\' orders',
    opens: [promoter, member],
    promotedList: [promoter],
  },
  { loginId: 'cloud', who: 'has that right alone', opens: [promoter], promotedList: [promoter] },
  { loginId: 'promoter', who: 'brought one in', opens: [promoter], promotedList: [promoter] },
  { loginId: 'fresh', who: 'is the member', opens: [member], promotedList: undefined },
])('$loginId, who $who, sees the orders that are his affair', async ({ loginId, opens, promotedList }) => {
  const { send, session } = phone()
  const ask = await session(loginId)
  // Maps each new order to the salesman it belongs to, so that results can be compared by owner
  // and not by random id.
  const orders = new Map<string, string>()
  for (const [salesmanId, buyersId] of [[promoter, 'b1036'], [member, 'b1031']] as const)
    orders.set((await send('/operator/orders', { buyersId, lines: [{ productId: 'p1005', quantity: 1 }] })).data.orderId, salesmanId)
  // Orders that were in the world before are dropped here. A refused list has no data and gives
  // undefined, which differs from an empty list.
  const listed = async (path: string, condition = {}): Promise<string[] | undefined> =>
    (await ask(`/lht/order/${path}`, { pageSize: 500, condition })).data?.records
      .flatMap((order: { orderId: string }) => orders.get(order.orderId) ?? [])
      .sort()

  const opened = await Promise.all([...orders]
    .map(async ([orderId, owner]) => (await ask(`/order/findDetail?orderId=${orderId}`)).code === '0' ? [owner] : []))
  // `Promise.all` keeps the order of its input, so the promoter's order comes before the member's,
  // as in `opens`.
  expect(opened.flat()).toEqual(opens)
  expect(await listed('myPagePopularizeOrder')).toEqual(promotedList)
  // A promoter belongs to no team.
  expect(await listed('queryOrder', { mSalesmanId: member })).toEqual(opens.includes(member) ? [member] : [])
  // The right to promoters' orders does not reach this list: 'sales' can open the order, yet finds
  // nothing when asking for that salesman. Only the promoter himself gets it.
  expect(await listed('queryOrder', { mSalesmanId: promoter })).toEqual(loginId === 'promoter' ? [promoter] : [])
})
