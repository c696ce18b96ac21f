// @vitest-environment jsdom
import type { YesNo } from '@/records/app/page'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { CallDropped } from '@/core/request/in-flight'
import { shownToast, toast } from '@/platform/dialogs/toast'
import { useCart } from './cart'
import { useTicks } from './ticks'

type Ticked = Record<string, YesNo>

/** What the server holds. It answers after a second; `lost` answers never arrive, and `refused` changes are not made. */
const server = { held: {} as Ticked, lost: 0, refused: 0, changes: 0 }

const later = () => new Promise(resolve => setTimeout(resolve, 500))

/**
 * The change lands half a second in and the answer comes half a second later, so a tap can fall
 * between the two. A refused call throws before its change is made, a lost one after it.
 */
async function answer(change?: () => void) {
  await later()
  if (change) {
    server.changes++
    if (server.refused-- > 0)
      throw { code: '1', msg: '暂时不能修改' }
    change()
  }
  // Built before the second wait, so the answer tells the ticks as they stood halfway, not at its
  // arrival.
  const itemList = Object.entries(server.held).map(([itemKey, selected]) => ({ itemKey, quantity: 1, selected }))
  await later()
  // Loads use up lost answers too, so 2 covers a change and the load that follows its failure.
  if (server.lost-- > 0)
    throw new Error('no answer')
  return { code: '0', msg: '', data: { itemList, invalidItemList: [] } }
}

const turned = (selected?: YesNo) => selected === 'Y' ? 'N' : 'Y'

function openCart() {
  const cart = useCart({
    load: () => answer(),
    tellMissingLicences: () => {},
  })
  const ticks = useTicks(cart, {
    toggle: key => answer(() => { server.held[key] = turned(server.held[key]) }),
    setAll: selected => answer(() => Object.keys(server.held).forEach((key) => { server.held[key] = selected })),
  })
  const shown = () => Object.fromEntries(cart.data!.itemList.map(line => [line.itemKey, ticks.isTicked(line) ? 'Y' : 'N']))
  const tap = (key: string) => void ticks.toggle(cart.data!.itemList.find(line => line.itemKey === key)!)
  return { cart, ticks, shown, tap }
}

let page = effectScope()
let opened: ReturnType<typeof openCart>

beforeEach(async () => {
  vi.useFakeTimers()
  Object.assign(server, { held: { a: 'Y', b: 'Y' }, lost: 0, refused: 0, changes: 0 })
  page = effectScope()
  opened = page.run(openCart)!
  void opened.cart.refresh()
  await vi.runAllTimersAsync()
})
afterEach(() => void vi.useRealTimers())

// The last column counts changes that reach the server, refused ones included. Two quick taps need
// 0: when the first gets its turn, the wish is Y again, as held. Where another phone has set N,
// the first toggle makes it Y, which differs from the wish, and a second one brings N.
test.each<[string, () => unknown, Ticked, number]>([
  ['one tap', () => opened.tap('a'), { a: 'N', b: 'Y' }, 1],
  ['two quick taps', () => ['a', 'a'].forEach(opened.tap), { a: 'Y', b: 'Y' }, 0],
  ['a tap whose answer is lost', () => {
    server.lost = 1
    opened.tap('a')
  }, { a: 'N', b: 'Y' }, 1],
  ['a tap on what another phone has turned over', () => {
    server.held.a = 'N'
    opened.tap('a')
  }, { a: 'N', b: 'Y' }, 2],
  ['a refused tap before another', () => {
    server.refused = 1
    ;['a', 'b'].forEach(opened.tap)
  }, { a: 'Y', b: 'N' }, 2],
  ['a tap after all ticks were taken off', () => {
    void opened.ticks.toggleAll()
    opened.tap('b')
  }, { a: 'N', b: 'Y' }, 2],
])('after %s the ticks are the server\'s, and as they were wanted', async (_, act, held, changes) => {
  act()
  await vi.runAllTimersAsync()
  expect([opened.shown(), server.held, server.changes]).toEqual([held, held, changes])
})

test('a tap that comes while the first is on its way counts, and each is shown at once', async () => {
  opened.tap('a')
  expect(opened.shown()).toEqual({ a: 'N', b: 'Y' })
  // At 600 ms the server has turned the tick but not answered. When the answer says N while Y is
  // now wanted, the first tap's change toggles again, and the second tap finds nothing left to
  // send.
  await vi.advanceTimersByTimeAsync(600)
  opened.tap('a')
  expect(opened.shown()).toEqual({ a: 'Y', b: 'Y' })
  await vi.runAllTimersAsync()
  expect([opened.shown().a, server.held.a]).toEqual(['Y', 'Y'])
})

test('where neither the answer nor the cart arrives, the next tap still does what is wanted', async () => {
  // One for the tap, one for the load after it. The cart still shows Y while the server holds N,
  // so the next tap has to toggle twice to end at N.
  server.lost = 2
  opened.tap('a')
  await vi.runAllTimersAsync()
  expect([opened.cart.failed, opened.shown().a, server.held.a]).toEqual([true, 'Y', 'N'])
  opened.tap('a')
  await vi.runAllTimersAsync()
  expect([opened.shown().a, server.held.a]).toEqual(['N', 'N'])
})

test('a cart that the way back has kept from coming can be asked for again', async () => {
  const load = () => Promise.reject(new CallDropped('cut off'))
  const cart = page.run(() => useCart({ load, tellMissingLicences: () => {} }))!
  await Promise.all([cart.refresh(), vi.runAllTimersAsync()])
  expect(cart.state).toBe('failed')
})

test('nothing is ordered right after a refused tap', async () => {
  server.refused = 1
  opened.tap('a')
  const arrived = opened.cart.changesArrived()
  await vi.runAllTimersAsync()
  // A failure is told once: by the second call the refused change has left the set, and the load
  // after it has succeeded.
  expect([await arrived, await opened.cart.changesArrived()]).toEqual([false, true])
})

test('a cart that is opened while taps of a closed one are on their way hears of them', async () => {
  ;['a', 'b'].forEach(opened.tap)
  // Its own first load may still find the ticks unturned; the load that follows the end of all
  // changes brings N for both.
  const next = page.run(openCart)!
  await Promise.all([next.cart.refresh(), vi.runAllTimersAsync()])
  expect([next.shown(), server.held]).toEqual([{ a: 'N', b: 'N' }, { a: 'N', b: 'N' }])
})

test('what a change has brought about is said beside what is still being said, such as that it costs more', async () => {
  toast({ title: '将以原价购买' })
  void opened.cart.change(async () => {
    const { data, ...body } = await answer()
    return { ...body, data: { ...data, additionalDesc: '可去换购', tips: '将以原价购买' } }
  })
  await vi.advanceTimersByTimeAsync(1100)
  // The tip already stands in the toast, so only the other text is added.
  expect(shownToast.value?.title).toBe('将以原价购买\n可去换购')
  await vi.runAllTimersAsync()
})
