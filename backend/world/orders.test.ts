/*
 * Places and advances orders through the operator's requests and checks that the figures the
 * salesman's app asks for move along. Both tests compare with figures read beforehand, so they do
 * not depend on exact seed numbers.
 */
import { expect, test } from 'vitest'
import { phone } from '../phone.ts'

test('an order that is placed shows in stock, sales and counts alike', async () => {
  const { send, session } = phone()
  const ask = await session('sales')
  const look = async () => {
    const [goods, totals, counts] = await Promise.all([
      ask('/lht/product/pageIndexProduct', { condition: { searchFiled: 'SP100005' } }),
      ask('/lht/app/workBench/totalBySalesman'),
      ask('/lht/order/myPageOrderNumber', { isMyOrder: 'Y' }),
    ])
    return { stock: goods.data.records[0].stockVo.salesStockQuantity, orders: totals.data.dayTop.orderTotal, waiting: counts.data.waitApproveCount }
  }
  const order = (quantity: number) => send('/operator/orders', { buyersId: 'b1002', lines: [{ productId: 'p1005', quantity }] })
  const before = await look()
  // One piece more than there is must be refused. As this comes before the second reading, the
  // comparison below also proves that a refused order leaves no trace.
  expect((await order(before.stock + 1)).code).toBe('1')
  expect((await order(3)).code).toBe('0')
  expect(await look()).toEqual({ stock: before.stock - 3, orders: before.orders + 1, waiting: before.waiting + 1 })
})

test('the figures follow an order on its way', async () => {
  const { send, session } = phone()
  const sales = await session('sales')
  const figures = async () => (await sales('/lht/app/workBench/monthTotalBySalesman')).data
  const before = await figures()
  expect(before.dayTop.orderTotal).toBeGreaterThan(20)

  // Needs at least one order of this salesman that waits to be sent.
  const { data: waiting } = await send('/operator/orders?state=WAIT_SEND&salesmanId=s1')
  expect((await send(`/operator/orders/${waiting[0].orderNum}/ship`, {})).code).toBe('0')
  const after = await figures()
  expect(after.orderTopVo.sendNum).toBe(before.orderTopVo.sendNum + 1)
  // Shipping moves an order between states but is no new sale, so the day's totals must stay
  // equal.
  expect(after.dayTop).toEqual(before.dayTop)
  expect((await send(`/operator/orders/${waiting[0].orderNum}/pay`, {})).code, 'a sent order waits for no payment').toBe('1')
})
