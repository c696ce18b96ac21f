/*
 * Checks the product statistics in two ways: a new order must show up equally in the product list
 * and in the list of its buyers, and a salesman may ask only about those he leads.
 */
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

interface Row { productId?: string, totalNum: number }

test('what was sold of a product is what its buyers have bought', async () => {
  const { session, send } = phone()
  const ask = await session('sales')
  const rows = async (path: string, condition: object): Promise<Row[]> =>
    (await ask(`/lht/product/${path}`, { pageNum: 1, pageSize: 1000, condition: { dateType: 'TODAY', ...condition } })).data.records
  // A product without sales has no row, which counts as 0.
  const sold = async () => (await rows('salesProductPage', {})).find(row => row.productId === 'p1005')?.totalNum ?? 0
  const before = await sold()
  await send('/operator/orders', { buyersId: 'b1002', lines: [{ productId: 'p1005', quantity: 7 }] })
  expect(await sold()).toBe(before + 7)
  const buyers = await rows('salesBuyersProductPage', { productId: 'p1005' })
  // The buyers' rows must add up to the product's own total.
  expect(buyers.reduce((sum, buyer) => sum + buyer.totalNum, 0)).toBe(before + 7)
})

test('a member\'s sales are for those who lead him', async () => {
  const { session } = phone()
  const codeFor = async (loginId: string, salesManId: string) =>
    (await (await session(loginId))('/lht/product/salesProductPage', { condition: { dateType: 'MONTH', salesManId } })).code
  // The account fresh may ask about s2 but is refused for s1.
  expect([await codeFor('sales', 's2'), await codeFor('sales', 's8'), await codeFor('fresh', 's2'), await codeFor('fresh', 's1')])
    .toEqual(['0', '0', '0', '403'])
})
