/*
 * Checks what `useRecord` shows while its answers come, fail or arrive late, and when `retryWith`
 * asks again. `setUp` gives each test a server of its own whose calls are settled by index, and a
 * question that can be changed through `orderId`. A newer question is sent only after the running
 * call has settled, so late answers have to be given first.
 */
import { expect, test, vi } from 'vitest'
import { nextTick, ref } from 'vue'
import { noteChange } from '../request/in-flight'
import { usePagedList } from './paged-list'
import { retryWith, useRecord } from './record'

/** A server that answers when told to; undefined stands for a failure. */
function setUp() {
  const orderId = ref('1')
  const calls: { orderId: string, answer: (data?: { num: string } | null) => Promise<void> }[] = []
  const order = useRecord((orderId: string) => new Promise<{ data: { num: string } | null }>((resolve, reject) => {
    calls.push({
      orderId,
      // Called without an argument it fails; null is an answer that has no record.
      answer: async (data) => {
        if (data === undefined)
          reject(new Error('no answer'))
        else
          resolve({ data })
        await new Promise(done => setTimeout(done))
      },
    })
  }), () => orderId.value)
  return { orderId, calls, order }
}

test('a failure before the first record offers a retry; one after it leaves the record in place', async () => {
  const { calls, order } = setUp()
  void order.refresh()
  expect(order.state).toBe('coming')
  await calls[0]!.answer()
  expect(order.state).toBe('failed')
  // Clears the failure at once, so the state is "coming" again before any answer. Once a record is
  // known, it outweighs both loading and failure, until an answer without one takes it away.
  void order.refresh()
  expect(order.state).toBe('coming')
  await calls[1]!.answer({ num: 'A1' })
  void order.refresh()
  expect(order).toMatchObject({ state: 'there', loading: true })
  await calls[2]!.answer()
  expect(order).toMatchObject({ state: 'there', loading: false, data: { num: 'A1' } })
  void order.refresh()
  await calls[3]!.answer(null)
  expect(order.state).toBe('nothing')
})

test('another question hides the former record, and its late answer too', async () => {
  const { orderId, calls, order } = setUp()
  void order.refresh()
  await calls[0]!.answer({ num: 'A1' })
  void order.refresh()
  orderId.value = '2'
  await nextTick()
  expect(order.state).toBe('coming')
  // This answers the call for order 1 that was cut off. It must not show, but order 2 is asked for
  // only after it.
  await calls[1]!.answer({ num: 'A1' })
  expect(order.state).toBe('coming')
  await calls[2]!.answer({ num: 'B2' })
  expect(calls.map(call => call.orderId)).toEqual(['1', '1', '2'])
  expect(order.data).toEqual({ num: 'B2' })
})

test('who refreshes before a change goes on only with what is known after it', async () => {
  const { calls, order } = setUp()
  const known = order.refresh().then(() => order.data)
  // Without this the second refresh would join the running call. The first one, being overtaken,
  // returns the promise of the newest, so `known` waits for "new".
  noteChange()
  void order.refresh()
  await calls[0]!.answer({ num: 'old' })
  await calls[1]!.answer({ num: 'new' })
  expect(await known).toEqual({ num: 'new' })
})

test('what has failed is asked for again with a list, not with each further page', async () => {
  const orders = usePagedList(async () => ({ code: 0, msg: '', data: { records: ['A1'], total: 3, pages: 3, pageNum: 1 } }))
  // `failed` stays true whatever is called, so a second trigger would be counted. Page 2 sets
  // `goesOn` and therefore causes none.
  const counts = { failed: true, refresh: vi.fn(async () => {}) }
  retryWith(orders, counts)
  await orders.refresh()
  await orders.more()
  expect([orders.rows.length, counts.refresh.mock.calls.length]).toEqual([2, 1])
})
