/*
 * Follows whole stories through the server: searching goods, placing an order, choosing a
 * customer, saving tools and confirming a login code. Each test starts with a new `phone`, changes
 * the world through plain `/operator` calls or the app's own endpoints, and then reads the result
 * back as the app would. Steps that depend on each other are awaited in turn; only independent
 * reads run together.
 */
import type { SelectCustomer } from '../src/records/customer.ts'
import type { ProductVo } from '../src/records/goods.ts'
import type { GoodsCondition } from '../src/records/goods-condition.ts'
import { expect, test } from 'vitest'
import { phone } from './phone.ts'

/**
 * Both functions come from one phone, so `ask` sees what `operate` has changed.
 */
const salesman = async (loginId = 'sales') => {
  const { send, session } = phone()
  return { operate: send, ask: await session(loginId) }
}

// Each row holds a name, a search condition and a check. The check also gets the following record,
// which sorting needs; after the last record it is undefined.
test.each<[string, GoodsCondition, (goods: ProductVo, next?: ProductVo) => boolean]>([
  ['name and specification', { searchFiled: '阿奇霉素片 0.25g*6片' }, goods => goods.drugNm === '阿奇霉素片' && goods.spec === '0.25g*6片'],
  ['maker', { searchFiled: '云栖渡制药', isCompany: 'Y' }, goods => goods.manufacturer === '云栖渡制药'],
  ['several classes', { otcType: 'A_OTC,B_OTC' }, goods => goods.otcType.endsWith('OTC')],
  ['goods in stock', { stockCondition: 'AVAILABLE' }, goods => goods.isZeroStock === 'Y' || goods.stockVo.salesStockQuantity! > 0],
  ['rising price', { priceSort: 'ASC' }, (goods, next) => !next || goods.price <= next.price],
])('goods are found by %s', async (_, condition, fits) => {
  const { ask } = await salesman()
  const { data } = await ask('/lht/product/pageIndexProduct', { pageSize: 300, condition })
  // An empty result would pass the check below without proving anything, and an order of prices
  // needs at least two goods.
  expect(data.total).toBeGreaterThan(1)
  expect(data.records.filter((goods: ProductVo, index: number) => !fits(goods, data.records[index + 1]))).toEqual([])
})

test('an order that is placed shows in stock, sales and counts alike', async () => {
  const { operate, ask } = await salesman()
  const look = async () => {
    const [goods, totals, counts] = await Promise.all([
      ask('/lht/product/pageIndexProduct', { condition: { searchFiled: 'SP100005' } }),
      ask('/lht/app/workBench/totalBySalesman'),
      ask('/lht/order/myPageOrderNumber', { isMyOrder: 'Y' }),
    ])
    return { stock: goods.data.records[0].stockVo.salesStockQuantity, orders: totals.data.dayTop.orderTotal, waiting: counts.data.waitApproveCount }
  }
  const order = (quantity: number) => operate('/operator/orders', { buyersId: 'b1002', lines: [{ productId: 'p1005', quantity }] })
  const before = await look()
  // One piece more than the stock is refused. The last expectation also shows that this attempt
  // left no trace: only the 3 pieces and the one order of the next line are counted.
  expect((await order(before.stock + 1)).code).toBe('1')
  expect((await order(3)).code).toBe('0')
  expect(await look()).toEqual({ stock: before.stock - 3, orders: before.orders + 1, waiting: before.waiting + 1 })
})

test('a customer is listed where he can be served, and nowhere else', async () => {
  const { ask } = await salesman()
  const list = async (approveStat: string): Promise<SelectCustomer[]> =>
    (await ask('/lht/customer/pageSelectEttleAccount', { pageSize: 100, condition: { approveStat } })).data.records
  const serve = async ({ ettleAccountId, userId }: SelectCustomer) =>
    (await ask(`/app/member/user/selectBranch?ettleAccountId=${ettleAccountId}&buyersUserId=${userId}`)).code
  // Tries to serve all the customers at once and returns the ids of those turned away.
  // `Promise.all` keeps the order, so the index joins each code to its customer.
  const refused = async (customers: SelectCustomer[]) => {
    const codes = await Promise.all(customers.map(serve))
    return customers.filter((_, index) => codes[index] !== '0').map(customer => customer.buyersId)
  }
  const waiting = await list('WAIT_APPROVE')
  // A frozen customer keeps his approval, so he is still listed as approved but cannot be chosen.
  expect(await refused(await list('APPROVE_SUCCESS')), 'the frozen one').toEqual(['b1012'])
  expect(await refused(waiting)).toEqual(waiting.map(customer => customer.buyersId))
})

test('the home keeps the chosen tools in order and fills up with permitted ones', async () => {
  const { ask } = await salesman('fresh')
  const chosen = [{ value: 'allOrder' }, { value: 'coupon' }, { value: 'customer', path: 'https://elsewhere.example' }]
  await ask('/lht/app/workBench/saveTool', { key: null, value: JSON.stringify(chosen) })
  const tools = JSON.parse((await ask('/lht/app/workBench/getTool?key=14')).data.value)
  // `coupon` is dropped from the chosen three, the other two keep their order, and
  // `varietyInquiry` fills the free place.
  expect(tools.map((tool: { value: string }) => tool.value)).toEqual(['allOrder', 'customer', 'varietyInquiry'])
  // The path comes from the server's own tool, not from the foreign address that was saved with
  // it.
  expect(tools[1].path).toMatch(/^\/pagesSalesman/)
})

test('a login code belongs to who scanned it, and is good once', async () => {
  const { send, session } = phone()
  const [ask, other] = [await session('sales'), await session('fresh')]
  const { data: { id } } = await send('/operator/scan-codes', {})
  const scan = async (asker = ask) => (await asker(`/app/member/user/scanQrCodeImg?id=${id}`)).data.statusCode
  const confirm = async (asker = ask) => (await asker(`/app/member/user/confirmLogin?id=${id}&operationType=confirm`)).code
  // Confirming before anybody has scanned the code is refused.
  expect(await confirm()).toBe('1')
  expect(await scan()).toBe('SCANNED')
  expect([await scan(other), await confirm(other)]).toEqual(['INVALID', '1'])
  // The elements are awaited from left to right, which matters here: the first confirmation uses
  // the code up, so the second fails and a new scan finds it invalid.
  expect([await confirm(), await confirm(), await scan()]).toEqual(['0', '1', 'INVALID'])
})
