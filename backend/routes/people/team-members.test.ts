/*
 * Tests what a team leader may see and change about other salesmen, by sending whole requests to
 * the backend. Each phone() brings a world of its own, and the sessions taken from one phone()
 * share it, which is how a change made by one person shows up in the answers to another. Answers
 * are judged by their code, where '0' means success, or by the records in their data. The order of
 * calls within a test matters, since later expectations read what earlier requests left behind.
 */
import type { OrderPageVo } from '../../../src/records/orders/order-list.ts'
import type { TeamMember } from '../../../src/records/people/team-member.ts'
import type { TeamSalesmanSalesVo } from '../../../src/records/sales/team-figures.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'
import { dateText, midnight } from '../../world/time.ts'

/**
 * The salesman behind the login 'fresh'; the freeze requests spread this and add only isStop.
 */
const fresh = { salesmanId: 's2', salesmanType: 'SALESMAN' }
/**
 * A refusal arrives as an ordinary answer with another code, not as a rejected promise, so codes
 * can be compared directly.
 */
const codeOf = async (answer: Promise<{ code: string }>) => (await answer).code

// The two flags differ only where the caller asks about himself: he reads his own data but does
// not manage it.
test.each([
  ['sales', 's2', true, true],
  ['sales', 's8', true, true], // of the team below
  ['sales', 's1', true, false], // himself
  ['sales', 's6', false, false], // of no team
  ['cloud', 's8', true, true],
  ['cloud', 's2', false, false],
  ['fresh', 's2', true, false],
  ['fresh', 's10', false, false], // a colleague
])('%s looks after %s: sees %s, manages %s', async (loginId, salesmanId, sees, manages) => {
  const ask = await phone().session(loginId)
  // The rights request names a member by user id, the others by salesman id, and the numbers need
  // not agree: s10 is u11.
  const userIds = { s1: 'u1', s2: 'u2', s6: 'u6', s8: 'u8', s10: 'u11' }[salesmanId]
  expect(await codeOf(ask(`/team/findTeamUserBasicInfo?salesmanId=${salesmanId}`)) === '0').toBe(sees)
  expect(await codeOf(ask('/team/pageBuyersLastOrderTime', { condition: { salesmanId } })) === '0').toBe(sees)
  // midnight(-5) lies five days ahead, so the date cannot be refused as past and the code depends
  // on the right to manage alone.
  expect(await codeOf(ask('/lht/user/updateCooperateTime', { salesmanId, cooperateTime: dateText(midnight(-5)) })) === '0').toBe(manages)
  expect(await codeOf(ask('/team/updateTeamResourceByUserId', { userIds, resId: 'SubmitOrder', resourceStatus: 'Y' })) === '0')
    .toBe(manages)
})

test('who is frozen is signed out at once and cannot return until he is enabled', async () => {
  const { logIn, session } = phone()
  // Both sessions belong to one world, otherwise the leader's freeze could not reach the member.
  const [leader, member] = [await session('sales'), await session('fresh')]
  await leader('/lht/user/updateSalesmanIsFreeze', { ...fresh, isStop: 'Y' })
  expect(await codeOf(member('/lht/user/getFrontUserInfoVo'))).toBe('401')
  expect(await logIn('fresh')).toMatchObject({ code: '1', token: '' })
  await leader('/lht/user/updateSalesmanIsFreeze', { ...fresh, isStop: 'N' })
  // Enabling him does not revive the old session; only the new login on the next line lets him in
  // again.
  expect(await codeOf(member('/lht/user/getFrontUserInfoVo'))).toBe('401')
  expect(await codeOf(logIn('fresh'))).toBe('0')
})

test('a right that is granted holds for this member in this world alone', async () => {
  const { session } = phone()
  // The third session has the same login in a second world, to show that the grant does not leak
  // into it.
  const [leader, member, other] = [await session('sales'), await session('fresh'), await phone().session('fresh')]
  // The whole answer is searched as text, so it does not matter how deep in the tree the right
  // stands.
  const rights = async (ask: typeof member) => JSON.stringify(await ask('/lht/user/findResourceByLoginUser'))
  await leader('/team/updateTeamResourceByUserId', { userIds: 'u2', resId: 'SubmitOrder', resourceStatus: 'Y' })
  expect(await rights(member)).toContain('SubmitOrder')
  expect(await rights(other)).not.toContain('SubmitOrder')
  await leader('/team/updateTeamResourceByUserId', { userIds: 'u2', resId: 'SubmitOrder', resourceStatus: 'N' })
  expect(await rights(member)).not.toContain('SubmitOrder')
})

test('a leader sees and reviews the orders of the teams below his own, and each of them by itself', async () => {
  const { send, session } = phone()
  const [sales, cloud] = [await session('sales'), await session('cloud')]
  const members: TeamMember[] = (await sales('/team/findTeamMember', { teamId: 't2' })).data
  // A customer of s8, who is in the lower team t2, so the order placed for him concerns that team.
  const served = (await cloud('/lht/customer/pageSelectEttleAccount', { pageSize: 100, condition: { salesmanId: 's8' } })).data.records[0]
  // Far below the lowest price.
  const { data: { orderId } } = await send('/operator/orders', {
    buyersId: served.buyersId,
    lines: [{ productId: 'p1005', quantity: 1, price: 1 }],
  })
  // Lists the orders that wait for the leader's review. The condition given is spread last, so
  // each call sets its own scope.
  const listed = async (condition: object): Promise<string[]> =>
    (await sales('/lht/order/myPageOrder', {
      pageSize: 20,
      condition: { processStatCode: 'UNREVIEWED', leaderAudit: 'Y', orderSourceChannel: 'ALL', ...condition },
    })).data.records.map((order: OrderPageVo) => order.orderId)

  expect(members.map(member => member.memberSalesmanId)).toEqual(['s7', 's8', 's9'])
  // Only one order is placed in this test, so at least three of these four were in the world from
  // the start.
  expect(await listed({ isAll: 'Y' })).toHaveLength(4)
  expect(await listed({ isAll: 'N' })).not.toContain(orderId)
  expect(await listed({ juniorTeamId: 't2' })).toEqual([orderId])
  expect(await codeOf(sales(`/lht/order/reviewOrderByLeader?orderId=${orderId}&status=PROCESSED`))).toBe('0')
  // The list asks for unreviewed orders, so its being empty shows that the review took effect and
  // was not merely accepted.
  expect(await listed({ juniorTeamId: 't2' })).toEqual([])
  // He serves the customers of his own team only.
  expect(await codeOf(sales(`/lht/customer/checkBuyersInfo?buyersId=${served.buyersId}`))).toBe('1')
})

test('the regions of a member\'s customers add up on every level', async () => {
  const ask = await phone().session('sales')
  // The level follows from the ids given: none counts by province, a provinceId by city, and a
  // cityId with it by district.
  const count = async (areas = {}) => (await ask('/team/teamBuyersCount', { salesmanId: 's1', ...areas })).data
  const total = async (areas = {}) => (await ask('/team/pageBuyersLastOrderTime', { condition: { salesmanId: 's1', ...areas } })).data.total
  const provinces = await count()
  expect(provinces.reduce((sum: number, area: { provinceNumber: number }) => sum + area.provinceNumber, 0)).toBe(await total())
  const { provinceId, provinceNumber } = provinces[0]
  const cities = await count({ provinceId })
  expect(cities.reduce((sum: number, area: { cityNumber: number }) => sum + area.cityNumber, 0)).toBe(provinceNumber)
  // On the lowest level each district's count is held against the total of the customer list
  // filtered by the same three ids.
  for (const { cityId } of cities) {
    for (const { districtId, districtNumber } of await count({ provinceId, cityId }))
      expect(await total({ provinceId, cityId, districtId })).toBe(districtNumber)
  }
})

test('what a member sold stays with the team that he leaves, and what he sells later does not', async () => {
  const { send, session } = phone()
  const leader = await session('sales')
  // The name is kept because the rows of the sales figures are looked up by it.
  const { salesmanId, salesmanName } = (await leader('/team/findTeamUserBasicInfo?salesmanId=s10')).data
  const served = (await leader('/lht/customer/pageSelectEttleAccount', { pageSize: 100, condition: { salesmanId } })).data.records[0]
  const sell = () => send('/operator/orders', { buyersId: served.buyersId, lines: [{ productId: 'p1001', quantity: 10 }] })
  const team = async () => {
    const { records } = (await leader('/lht/app/analysis/salesTeamSalesmanOrderDetailPage', {
      pageSize: 100,
      condition: { timeFrameCode: 'MONTH' },
    })).data
    return {
      row: records.find((row: TeamSalesmanSalesVo) => row.salesmanName === salesmanName),
      total: (await leader('/lht/app/analysis/teamSalesTotal', { timeFrameCode: 'MONTH' })).data,
    }
  }
  await sell()
  await leader('/lht/user/updateSalesmanIsFreeze', { salesmanId, isStop: 'Y' })
  // The figures after the first sale, with the member frozen but still in the team; the last
  // expectation compares against them.
  const before = await team()
  // Mind the sense of isTeam: it reads 'N' while he is in the team and 'Y' once he has left.
  expect(before.row).toMatchObject({ isTeam: 'N', isStop: 'Y' })

  // 'Y' also shows that his sale is not waiting for review, as a waiting order would have kept him
  // in the team.
  expect((await leader(`/team/removeTeamMember?salesmanId=${salesmanId}`)).data).toEqual({ isSuccess: 'Y' })
  // The same sale again. If it counted for the old team, the row and the total would both exceed
  // the earlier figures.
  await sell()
  expect(await team()).toEqual({ ...before, row: { ...before.row, isTeam: 'Y' } })
})
