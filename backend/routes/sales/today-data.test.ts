/*
 * Compares the counts on the home page with the lists behind them, for today and for the month. A
 * second test ships an order, takes the number of the sales document from the order's log, and
 * follows it to the recent orders and the papers.
 */
import type { TodayOrderState } from '../../../src/records/sales/today-data.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test.each([
  ['today', 'totalBySalesman'],
  ['month', 'monthTotalBySalesman'],
])('the lists of %s hold what the home counts', async (dayType, figures) => {
  const ask = await phone().session('sales')
  const { dayTop, orderTopVo } = (await ask(`/lht/app/workBench/${figures}`)).data
  // Only the total of the page is read, so the page size doesn't matter. Without a state the list
  // is not narrowed.
  const total = async (list: string, orderState: TodayOrderState | '' = '') =>
    (await ask(`/lht/app/workBench/${list}`, { condition: { dayType, orderState } })).data.total
  expect(dayTop).toMatchObject({
    orderTotal: await total('todayOrderDetails'),
    productKindTotal: await total('todayProductDetails'),
    buyersTotal: await total('todayCustomerDetails'),
  })
  // toEqual also fails on an additional state, so a new one on the home page needs a list here.
  expect(orderTopVo).toEqual({
    waitDistributionNum: await total('todayOrderDetails', 'WAIT_DISTRIBUTION'),
    partDistributionNum: await total('todayOrderDetails', 'PART_DISTRIBUTION'),
    finishDistributionNum: await total('todayOrderDetails', 'FINISH_DISTRIBUTION'),
    sendNum: await total('todayOrderDetails', 'SEND'),
  })
})

test('the sales document that an order\'s log names is found by its number, with its papers', async () => {
  const { send, session } = phone()
  const ask = await session('sales')
  const { data: { orderId } } = await send('/operator/orders', {
    buyersId: 'b1002',
    lines: [{ productId: 'p1005', quantity: 4 }],
    paymentWayCode: 'CREDIT',
  })
  // The order is shipped before its log is read, because the test looks there for an entry of type
  // DISTRIBUTION.
  await send(`/operator/orders/${orderId}/ship`, {})
  const { orderVo } = (await ask(`/order/findDetail?orderId=${orderId}`)).data
  const log = (await ask(`/order/getOrderLogList?orderId=${orderId}`)).data
  const { objectId } = log.orderOperationLogVo.find((entry: { dataType?: string }) => entry.dataType === 'DISTRIBUTION')
  // The question carries the document's number as orderNum, not the orderId. The order's own
  // creation date serves as the start.
  const { data } = await ask('/lht/customer/last30OrderPage', {
    pageSize: 1,
    condition: { buyersId: 'b1002', orderNum: objectId, isAll: 'Y', startDate: orderVo.createDate, type: 'OFFLINE_ORDERS' },
  })
  // An array in toMatchObject must have the same length, so exactly one record is expected. All
  // four pieces ordered have left the stock.
  expect(data.records).toMatchObject([{
    orderNo: objectId,
    orderStatus: '已发货',
    productNumber: 4,
    detail: { orderItemList: [{ productNum: 4, outStockQuantity: 4 }] },
  }])
  expect((await ask(`/lht/order/getInvoiceOfflineOrder?orderNo=${objectId}`)).data).toHaveLength(1)
})
