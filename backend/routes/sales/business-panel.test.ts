/*
 * Checks the sales panel from outside: who may read it, that a new order shows up at once, and
 * that a ranking is in order.
 */
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

const asked = (path: string) => `/lht/app/workBench/${path}`

test('the sales of the whole organisation are for those who have the right', async () => {
  const { session, send } = phone()
  const ask = await session('sales')
  const orders = async (path: string) => (await ask(asked(path), { timeFrameCode: 'TODAY' })).data.todayOrderCount
  const before = [await orders('getOrderTotalInfo'), await orders('getOrderMonthInfo')]
  await send('/operator/orders', { buyersId: 'b1002' })
  // One new order must raise today's count and the month's count by one each, as today lies within
  // the month.
  expect([await orders('getOrderTotalInfo'), await orders('getOrderMonthInfo')]).toEqual(before.map(count => count + 1))
  expect((await (await session('fresh'))(asked('getOrderTotalInfo'), {})).code).toBe('403')
})

test('a ranking follows its sort, and tells who buys period after period', async () => {
  const ask = await phone().session('sales')
  // Amounts with a unit are in ten thousands, so 1.5 with a unit is 15,000 and sorts above a plain
  // 9,000.
  const value = (text: string, unit: string) => Number(text) * (unit ? 10_000 : 1)
  const { data: { records } } = await ask(asked('pageBuyersRankingRecord'), {
    pageNum: 1,
    pageSize: 20,
    condition: { timeFrameCode: 'MONTH', rankingType: 'CASHAMOUNT' },
  })
  const amounts = records.map((row: { productCashAmount: string, cashUnit: string }) => value(row.productCashAmount, row.cashUnit))
  expect(amounts).toEqual([...amounts].sort((one, other) => other - one))
  // At least one buyer must have a run longer than a single period.
  expect(Math.max(...records.map((row: { number: number }) => row.number))).toBeGreaterThan(1)
})
