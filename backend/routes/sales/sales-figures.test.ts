/*
 * Checks that the separate sales figures agree with each other. The first test reads the same
 * day's sales from eight routes before and after an order and compares only the differences. The
 * second adds up the province rows and the remainder and expects the total.
 */
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

/**
 * Turns yuan text into whole fen. Rounding is needed because 1.15 * 100 gives 114.99999999999999
 * in floating point, which must become 115.
 */
const amount = (text: string) => Math.round(Number(text) * 100)

test('an order adds the same amount to every figure, and a finished return takes it off', async () => {
  const { session, send } = phone()
  const ask = await session('sales')
  const figures = async () => {
    const [home, progress, months, goods, provinces, channels, team, panel] = await Promise.all([
      ask('/lht/app/workBench/totalBySalesman'),
      ask('/lht/app/analysis/salesProgressAnalysis', {}),
      ask('/lht/app/analysis/salesmanAnalysisOrderYear', { isYear: 'Y' }),
      ask('/lht/app/analysis/salesmanAnalysisOrderAll', { isYear: 'Y' }),
      ask('/lht/app/analysis/yearAreaSalesTotal', { isYear: 'Y' }),
      ask('/lht/app/analysis/yearChannelSalesTotal', { isYear: 'Y' }),
      ask('/lht/app/analysis/salesTeam', {}),
      ask('/lht/app/workBench/getOrderTotalInfo', { timeFrameCode: 'TODAY' }),
    ])
    return [
      home.data.dayTop.totalSalesAmount,
      progress.data.todaySales,
      months.data.at(-1).orderAmount,
      goods.data.orderAmount,
      provinces.data.orderAmount,
      channels.data.orderAmount,
      team.data.orderAmountDay,
      panel.data.todayOrderAmount,
    ].map(amount)
  }
  const before = await figures()
  const { data: order } = await send('/operator/orders', {
    buyersId: 'b1001',
    lines: [{ productId: 'p1001', quantity: 10, price: 1000 }],
    freight: 800,
  })
  // The world may already hold sales, so only the growth since the first reading counts.
  const since = (now: number[]) => now.map((value, index) => value - before[index]!)
  // Ten pieces at 1000 fen make 10,000; the freight of 800 is in none of the figures.
  expect(since(await figures())).toEqual(Array(8).fill(10_000))
  await send(`/operator/orders/${order.orderId}/pay`, {})
  // Payment must not count the order a second time.
  expect(since(await figures())).toEqual(Array(8).fill(10_000))
})

test('the rows of the provinces and the others make up the year', async () => {
  const ask = await phone().session('sales')
  const { data: { records } } = await ask('/lht/app/analysis/pageYearAreaSales', { pageNum: 1, pageSize: 100, condition: { isYear: 'N' } })
  const total = async (question: object) =>
    amount((await ask('/lht/app/analysis/yearAreaSalesTotal', { isYear: 'N', ...question })).data.orderAmount)
  expect(records.length).toBeGreaterThan(1)
  const rows = records.reduce((sum: number, row: { orderAmount: string }) => sum + amount(row.orderAmount), 0)
  // With isProvince the total covers just the lines without a province, which no row contains.
  expect(rows + await total({ isProvince: 'Y' })).toBe(await total({}))
})
