import { expect, test } from 'vitest'
import { effectScope } from 'vue'
import { orderTabs } from './order-states'
import { useOrderList } from './use-order-list'

test('whoever pulls the orders down finds fresh numbers on the tabs', async () => {
  let unpaid = 1
  const list = effectScope().run(() => useOrderList({
    page: async () => ({ code: '0', msg: '', data: { records: [], total: 0, pages: 0, pageNum: 1 } }),
    count: async () => ({ code: '0', msg: '', data: { waitPayCount: unpaid } }),
    condition: () => ({}),
    narrow: () => ({}),
  }))!
  const waitPay = orderTabs.find(({ count }) => count === 'waitPayCount')!
  await list.refresh()
  expect(list.countOf(waitPay)).toBe(1)
  unpaid = 2
  await list.orders.refresh()
  expect(list.countOf(waitPay)).toBe(2)
})
