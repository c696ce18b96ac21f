/*
 * Checks that the numbers on the tabs are asked for again together with the orders, after a pull
 * as well as after a failure. The sources are small functions whose answers hang on a variable of
 * the test, which it changes between two requests.
 */
import { expect, test, vi } from 'vitest'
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
  // Only the source changes here, so the tab can show 2 only if the pull has asked `count` again.
  unpaid = 2
  await list.orders.refresh()
  expect(list.countOf(waitPay)).toBe(2)
})

test('numbers that failed with the orders come with the next try', async () => {
  let isOffline = true
  const answer = async <Data>(data: Data) => {
    if (isOffline)
      throw new Error('offline')
    return { code: '0', msg: '', data }
  }
  const list = effectScope().run(() => useOrderList({
    page: () => answer({ records: [], total: 0, pages: 0, pageNum: 1 }),
    count: () => answer({ waitPayCount: 1 }),
    condition: () => ({}),
    narrow: () => ({}),
  }))!
  await list.refresh()
  isOffline = false
  // Unlike `list.refresh`, `more` does not ask for the numbers itself; they come by way of
  // `retryWith`.
  await list.orders.more()
  await vi.waitFor(() => expect(list.countOf(orderTabs.find(({ count }) => count === 'waitPayCount')!)).toBe(1))
})
