/*
 * Follows a shortage from the order that causes it to the shipment that ends it. The tests act on
 * two sides: ask speaks as the salesman in the app, send as the operator who ships, pays and lets
 * goods arrive. Quantities are worked out from the stock found at the start, so the tests do not
 * depend on a fixed amount. The steps build on one another and must stay in order.
 */
import type { HandleStatus, OutOfStockCondition } from '../../../src/records/goods/out-of-stock.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('what is short waits for goods, and can be sent once they have come', async () => {
  const { send, session } = phone()
  const ask = await session('sales')
  const stock = async () =>
    (await ask('/lht/product/pageIndexProduct', { condition: { searchFiled: 'SP100005' } })).data.records[0].stockVo.salesStockQuantity
  const count = async (handleStatus: HandleStatus) => (await ask('/outOfStock/orderCount', { handleStatus })).data
  // Counted before the order exists, so that the growth of a single tab can be measured at the
  // end.
  const seeded = await Promise.all(([0, 1, 2, 3, 4] as const).map(count))
  const there = await stock()
  const { data: { orderId, orderNum } } = await send('/operator/orders', {
    buyersId: 'b1002',
    lines: [{ productId: 'p1005', quantity: there + 7 }],
    paymentWayCode: 'CREDIT',
    waits: 'PART',
  })
  expect(await stock()).toBe(0)
  const list = async (condition: OutOfStockCondition) =>
    (await ask('/outOfStock/pageList', { pageNum: 1, pageSize: 10, condition })).data.records
  const [found] = await list({ orderNum, handleStatus: 0 })
  expect(found).toMatchObject({ outOfStockNum: 7, satisfyNum: there, handleStatus: '未处理' })

  const head = async () => (await ask(`/order/findDetail?orderId=${orderId}`)).data.orderVo
  await send(`/operator/orders/${orderId}/ship`, {})
  // The first shipment takes only what was there, which leaves the order in SENDING rather than
  // SEND.
  expect(await head()).toMatchObject({ processStatCode: 'SENDING', returnableQuantity: 7 })
  // A second shipment without new goods must be refused, or the order would pass as complete while
  // seven are missing.
  expect((await send(`/operator/orders/${orderId}/ship`, {})).code, 'the rest is still missing').toBe('1')
  await send(`/operator/out-of-stock/${found.outOfStockId}/arrive`, {})
  await send(`/operator/orders/${orderId}/ship`, {})
  expect((await head()).processStatCode).toBe('SEND')
  // The shortage stays findable after it is settled, now with the seven arrived pieces.
  expect(await list({ orderDetailNo: found.outOfStockId })).toMatchObject([{ handleStatus: '已开票', arrivalNum: 7 }])
  expect(await count(2)).toBe(seeded[2] + 1)
  // The smallest of the five counts is above zero only if no status is empty.
  expect(Math.min(...seeded), 'there is something to see in every tab').toBeGreaterThan(0)
})

test('goods of a revoked refund that others have bought meanwhile are missing, and the order waits for them', async () => {
  const { send, session } = phone()
  const ask = await session('sales')
  const happen = async (path: string, body = {}) => (await send(`/operator/${path}`, body)).data
  const order = (quantity: number) =>
    happen('orders', { buyersId: 'b1002', lines: [{ productId: 'p1005', quantity }], paymentWayCode: 'CASH' })
  const { orderId } = await order(10)
  await happen(`orders/${orderId}/pay`)
  const { orderItemPageVoList: [item] } = (await ask(`/orderItem/getInvalidOrderItemList?orderId=${orderId}`)).data
  await ask('/refundOrder/buyersSaveRefundOrder', { orderId, remarkType: '不想要了', orderItemVoList: [{ ...item, returnedQuantity: 10 }] })
  const { data: [{ caseId }] } = await send(`/operator/after-sales?orderId=${orderId}`)
  await ask('/lht/order/changeOrderStatusLht', { returnedOrderId: caseId, returnedOrderStat: 'WAIT_REFUND' })
  const { data: { records: [goods] } } = await ask('/lht/product/pageIndexProduct', { condition: { searchFiled: 'SP100005' } })
  // Buys everything except four pieces. The revoked refund needs its ten back, finds four and is
  // six short, which is the quantity expected below.
  await order(goods.stockVo.salesStockQuantity - 4)
  // Revoking has to come after the other purchase; done earlier, the ten would still be there and
  // no shortage would arise.
  await ask(`/refundOrder/cancelRefundOrder?refundOrderId=${caseId}&isCancel=true`)

  const { data: [shortage] } = await send(`/operator/out-of-stock?orderId=${orderId}`)
  expect(shortage).toMatchObject({ quantity: 6, handleStatus: 0 })
  await happen(`out-of-stock/${shortage.shortageId}/arrive`)
  expect(await happen(`orders/${orderId}/ship`)).toMatchObject({ processStatCode: 'SEND' })
})
