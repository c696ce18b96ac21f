/*
 * Checks over the simulated phone who may open the zone and what its goods list holds. Each test
 * makes its own phone and signs in by account name.
 */
import type { LcProduct } from '../../src/records/zone-goods.ts'
import { expect, test } from 'vitest'
import { phone } from '../phone.ts'

const goods = '/lc/app/product/pageList'
const windows = '/lcWeb/pageRenovation/front/findAll?pageType=APP'

test('only who is admitted to the zone learns anything of it', async () => {
  const { send, session } = phone()
  const [cloud, sales] = [await session('cloud'), await session('sales')]
  // Both the goods and the windows must refuse `sales` with 403, so neither gives away what the
  // other withholds.
  for (const ask of [cloud, sales]) expect([(await ask(goods, {})).code, (await ask(windows)).code]).toEqual(ask === cloud ? ['0', '0'] : ['403', '403'])
  // Without a session the answer is 401, not the 403 of a known but unadmitted user.
  expect((await send(`/businessServiceKvrn${windows}`)).code).toBe('401')
})

test('a company sees what the others offer, not its own', async () => {
  const cloud = await phone().session('cloud')
  const { data } = await cloud(goods, { pageNum: 1, pageSize: 1000, condition: { salesSort: 'Y' } })
  const records: LcProduct[] = data.records
  expect(records.find(({ productCode }) => productCode === 'SP100001')?.stockOrgNum).toBe(25)
  // Goods without a sales figure count as 0, so they belong at the end.
  const sold = records.map(({ sales = 0 }) => sales)
  expect(sold).toEqual([...sold].sort((one, other) => other - one))
})
