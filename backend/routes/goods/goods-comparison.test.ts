/*
 * Checks the comparison of goods from outside, by asking the same questions before and after a
 * change or on two different pages. Covered are the sales figures after an order, the agreement of
 * listed prices and the order of the remembered goods.
 */
import type { PkQuestion } from '../../../src/records/goods/goods-comparison.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('an order shows in every figure of the comparison', async () => {
  const { send, session } = phone()
  const ask = await session('sales')
  const question: PkQuestion = { referenceProductId: 'p1005', compareProductId: 'p1006', timeFrameCode: 'MONTH' }
  const look = async () => {
    // The three kinds of statistics answer with one entry for each product in the order of the
    // question, so the first entry is that of the reference, p1005.
    const [all, time, format] = await Promise.all(['All', 'ByTime', 'BySalesFormat'].map(async name =>
      (await ask(`/lht/product/productDetailStatistics${name}`, question)).data[0]))
    const shops = format.salesChannelList.find((part: { salesFormat: string }) => part.salesFormat === '终端')
    // The last point of the series is the current one, and a new order has to raise it.
    const { orderNum, orderAmount } = time.statisticsList.at(-1)
    // Amounts come as text with thousands separators: '1,234.50' becomes 1234.5 and then 123450
    // hundredths. Rounding removes what floating-point arithmetic leaves behind, so that
    // differences can be compared exactly.
    return [
      all.salesNumber,
      orderNum,
      ...[all.salesAmount, orderAmount, shops.salesChannelList.at(-1).orderAmount].map(text => Number(text.replaceAll(',', '')) * 100),
    ].map(Math.round)
  }
  const before = await look()
  await send('/operator/orders', { buyersId: 'b1002', lines: [{ productId: 'p1005', quantity: 5, price: 1000 }] })
  // Five pieces at 1000 hundredths add 5 to both counts and 5000 to each of the three amounts.
  expect((await look()).map((figure, index) => figure - before[index]!)).toEqual([5, 5, 5000, 5000, 5000])
})

test('of several listed prices the same one is shown on a product\'s page and in the comparison', async () => {
  const ask = await phone().session('sales')
  for (const productId of ['p1003', 'p1004', 'p1007', 'p1008']) {
    // Both pages are asked for the same product, and only their agreement is checked, not a
    // particular price.
    const [page, compared] = await Promise.all(['getProductDetail', 'getProductPkDetail']
      .map(async name => (await ask(`/lht/product/${name}?productId=${productId}`)).data))
    expect(compared.skuPrice).toBe(page.skuPrice)
  }
})

test('compared goods are remembered once, the last one first', async () => {
  const ask = await phone().session('sales')
  // The requests have to run one after another because their order is what is tested. The second
  // p1001 must move to the front and not appear twice.
  for (const productId of ['p1001', 'p1002', 'p1001']) await ask('/productPkHistory/saveProductPkHistory', { productId })
  const history = async () => (await ask('/productPkHistory/pageProductPkHistory', { pageNum: 1, pageSize: 20 })).data.records
  const [first, second] = await history()
  expect([first.productId, second.productId]).toEqual(['p1001', 'p1002'])
  await ask(`/productPkHistory/deleteProductPkHistory?productPkHistoryId=${first.productPkHistoryId}`)
  // Once p1001 is deleted, p1002 must be the only entry left.
  expect(await history()).toEqual([second])
})
