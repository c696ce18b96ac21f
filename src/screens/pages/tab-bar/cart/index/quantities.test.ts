// @vitest-environment jsdom
import type { Cart } from './cart'
import type { ShoppingCart } from '@/records/cart/cart'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { updateQuantityV2 } from '@/api/cart/cart'
import { getSharedCart } from '@/core/cart-count'
import { onItsWay } from '@/core/request/on-its-way'
import { useCustomerCart } from './cart'
import { useQuantities } from './quantities'

vi.mock('@/api/cart/cart', () => ({ updateQuantityV2: vi.fn() }))
vi.mock('@/core/cart-count', () => ({ getSharedCart: vi.fn(), showCartCount: () => {} }))

/** What the server holds. It answers after a second, and refuses more than 50. */
const held: Record<string, number> = {}
/**
 * Built anew from what is held at that moment, so an answer shows the state at its own time, not
 * at the time of the request.
 */
const cartOf = () =>
  ({ itemList: Object.entries(held).map(([itemKey, quantity]) => ({ itemKey, quantity })), invalidItemList: [] }) as unknown as ShoppingCart
/**
 * The callback runs when the second is over: a quantity is held from the answer on, and a refusal
 * rejects the promise then.
 */
const late = <Answer>(answer: () => Answer) => new Promise<Answer>((done, fail) => void setTimeout(() => {
  try { done(answer()) }
  catch (reason) { fail(reason) }
}, 1000))

let scope: ReturnType<typeof effectScope>
let cart: Cart
let quantities: ReturnType<typeof useQuantities>
/**
 * What the salesman would see: his own choice if one is pending, otherwise the number in the cart.
 */
const shown = () =>
  ['a', 'b'].map(itemKey => quantities.of({ itemKey, quantity: cart.data!.itemList.find(line => line.itemKey === itemKey)!.quantity }))
const sent = () => vi.mocked(updateQuantityV2).mock.calls.map(([{ itemKey, quantity }]) => `${itemKey}${quantity}`)

beforeEach(async () => {
  vi.useFakeTimers()
  // The reset also forgets the calls of the test before, which sent() would otherwise list.
  vi.mocked(updateQuantityV2).mockReset().mockImplementation(({ itemKey, quantity }) => late(() => {
    if (quantity > 50)
      throw { code: '1', msg: '库存不足' }
    held[itemKey] = quantity
    return { code: '0', msg: '', data: cartOf() }
  }))
  vi.mocked(getSharedCart).mockImplementation(() => late(() => ({ code: '0', msg: '', data: cartOf() })))
  Object.assign(held, { a: 1, b: 1 })
  scope = effectScope()
  scope.run(() => {
    cart = useCustomerCart(() => {})
    quantities = useQuantities(cart)
  })
  void cart.refresh()
  // Lets the first cart arrive, since choose takes the server's number from it.
  await vi.advanceTimersByTimeAsync(1000)
})
afterEach(() => {
  // Stopping the scope sends what still waits, so it happens while the clock is still the fake
  // one.
  scope.stop()
  vi.useRealTimers()
})

test('nobody else is served before the last quantity has had its turn', async () => {
  quantities.choose('a', 2)
  quantities.choose('b', 2)
  quantities.sendAll()
  await vi.advanceTimersByTimeAsync(1900)
  // The changes go one after another: a2 is answered at 1000 ms and b2 at 2000, so at 1900 one is
  // still on its way.
  expect([sent(), onItsWay().length]).toEqual([['a2', 'b2'], 1])
  await vi.advanceTimersByTimeAsync(200)
  expect(onItsWay()).toEqual([])
})

// a3 leaves at 800 ms and is answered at 1800. The tap on 4 at 1700 was made from the 3 just sent,
// so that answer matches it and it stays. b5 has its turn next, then a4.
test('a row of taps is sent once; the answer for one line leaves the taps on others and later ones alone', async () => {
  quantities.choose('a', 2)
  quantities.choose('a', 3)
  await vi.advanceTimersByTimeAsync(900)
  quantities.choose('b', 5)
  await vi.advanceTimersByTimeAsync(800)
  quantities.choose('a', 4)
  await vi.advanceTimersByTimeAsync(200) // a3 is answered
  expect([shown(), held]).toEqual([[4, 5], { a: 3, b: 1 }])
  await vi.advanceTimersByTimeAsync(5000)
  expect([shown(), held, sent()]).toEqual([[4, 5], { a: 4, b: 5 }, ['a3', 'b5', 'a4']])
})

test('a refused quantity gives way to the server\'s, with what was added to it meanwhile', async () => {
  quantities.choose('a', 60)
  quantities.sendAll()
  const arrived = cart.changesArrived()
  await vi.advanceTimersByTimeAsync(500)
  // Chosen from the 60 that is still under way. When that is refused at 1000 ms, this choice goes
  // too, before its timer would send it at 1300.
  quantities.choose('a', 61)
  await vi.advanceTimersByTimeAsync(5000)
  expect([await arrived, shown(), sent()]).toEqual([false, [1, 1], ['a60']])
})

test('what the server has changed meanwhile wins over a tap that still waits', async () => {
  quantities.choose('a', 2)
  held.a = 30
  void cart.refresh()
  await vi.advanceTimersByTimeAsync(750)
  // Moves the sending from 800 to 1550 ms, past the refresh that arrives at 1000. The choice still
  // remembers 1 as its starting number, so the 30 in the new cart removes it and nothing is sent.
  quantities.choose('a', 3)
  await vi.advanceTimersByTimeAsync(5000)
  expect([shown(), sent()]).toEqual([[30, 1], []])
})
