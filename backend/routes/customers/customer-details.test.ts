/*
 * Checks the page of a customer through the app's own requests: the label catalogue, the figures
 * that a new order moves, and changes of the profile. The tests compare the answers before and
 * after a change, so they need few fixed figures.
 */
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('the catalogue takes new labels until it is full', async () => {
  const ask = await phone().session('sales')
  const add = async (labelNm: string) => (await ask('/lht/customer/saveCustomerLabel', { labelNm })).code
  // The awaits run one after another. The repeated name is refused, three new ones fit, and the
  // fourth is refused; with ten labels at the end, the catalogue began with seven.
  expect([await add('新标签一'), await add('新标签一'), await add('标签二'), await add('标签三'), await add('标签四')]).toEqual(['0', '1', '0', '0', '1'])
  expect((await ask('/lht/customer/findCustomerLabelList')).data).toHaveLength(10)
})

test('a new order shows in every figure of its customer', async () => {
  const { send, session } = phone()
  const ask = await session('sales')
  const figures = async () => {
    const { data: detail } = await ask('/lht/customer/findBuyersDetails?buyersId=b1002')
    const { data: [online] } = await ask('/lht/customer/last30OrderStatistics?buyersId=b1002')
    // The amount is turned into whole cents, so that adding to it stays exact.
    return [Number(detail.procurementCycle), online.orderCount, Math.round(online.orderAmount * 100)]
  }
  const before = await figures()
  const { data: order } = await send('/operator/orders', {
    buyersId: 'b1002',
    lines: [{ productId: 'p1002', quantity: 10, price: 1250 }],
    freight: 0,
  })
  // Ten pieces at 1250 cents make 12,500 cents, and no freight is added. The cycle and the count
  // each rise by one.
  expect(await figures()).toEqual([before[0]! + 1, before[1]! + 1, before[2]! + 12_500])
  await send(`/operator/orders/${order.orderId}/pay`, {})
  const { data: { records } } = await ask('/lht/customer/last30OrderPage', {
    pageSize: 200,
    condition: { buyersId: 'b1002', type: 'ONLINE_ORDER' },
  })
  expect(records[0]).toMatchObject({ orderNo: order.orderNum, orderAmount: '125.00' })
})

test('a profile changes where it is told to, and nobody changes that of a foreign customer', async () => {
  const app = phone()
  // Both sessions belong to one app, so they look at the same customer.
  const [ask, stranger] = [await app.session('sales'), await app.session('promoter')]
  const profile = async () => (await ask('/lht/customer/findBuyersDetails?buyersId=b1002')).data.buyersDetailsVo
  const before = await profile()
  expect((await stranger('/lht/customer/updateBuyersDetails', { buyersId: 'b1002', buyersVibe: '药店多' })).code).toBe('1')
  expect((await ask('/lht/customer/updateBuyersDetails', { buyersId: 'b1002', buyersPortrait: 'l103,l101' })).code).toBe('0')
  // The labels come back in the order sent, l103 before l101. The rest must equal the old profile,
  // which also shows that the refused change left no trace.
  expect(await profile())
    .toEqual({ ...before, customerLabelVo: [{ labelId: 'l103', labelNm: '价格敏感' }, { labelId: 'l101', labelNm: '重点客户' }] })
})
