import { expect, test, vi } from 'vitest'
import { afterSales } from '../world/after-sales/after-sales-cases.ts'
import { returnTasks } from '../world/after-sales/return-tasks.ts'
import { carts } from '../world/cart/carts.ts'
import { varietySubscriptions } from '../world/goods/variety-subscriptions.ts'
import { shortages } from '../world/orders/out-of-stock.ts'
import { purchases } from '../world/purchases/purchases.ts'
import { midnight } from '../world/time.ts'
import { createWorld } from './index.ts'

const countBy = (names: (string | number)[]) =>
  names.reduce<Record<string, number>>((counts, name) => ({ ...counts, [name]: (counts[name] ?? 0) + 1 }), {})

/** How much there is of everything. How many orders come before the last year depends on the month. */
function holdingsOn(day: string) {
  vi.useFakeTimers({ now: new Date(day), toFake: ['Date'] })
  const world = createWorld()
  const holdings = {
    orders: countBy([...world.orders.values()].filter(order => order.created >= midnight(365)).map(order => order.processStatCode)),
    carts: Object.fromEntries([...world.customers.values()]
      .map(customer => [customer.buyersId, world.of(carts).of(customer).lines.length])),
    shortages: countBy(world.of(shortages).map(({ state }) => state)),
    afterSales: countBy(world.of(afterSales).map(({ kind, state }) => `${kind} ${state}`)),
    returnTasks: countBy(world.of(returnTasks).map(({ state }) => state)),
    subscriptions: world.of(varietySubscriptions).length,
    purchases: world.of(purchases).length,
  }
  vi.useRealTimers()
  return holdings
}

const usual = holdingsOn('2026-12-25T12:00')

test('a world starts with something in every state', () => {
  expect(Object.keys(usual.orders)).toEqual(
    expect.arrayContaining(['UNREVIEWED', 'WAIT_APPROVE', 'WAIT_PAY', 'WAIT_SEND', 'SENDING', 'SEND', 'FINISH', 'CANCEL', 'CLOSED']),
  )
  expect(Object.keys(usual.shortages)).toEqual(['0', '1', '3', '4'])
  expect(Object.keys(usual.afterSales)).toHaveLength(15)
  expect(usual)
    .toMatchObject({ carts: { b1003: 200 }, returnTasks: { DRAFT: 2, EXAMINE: 3, PICKED: 1, STORAGE: 2, FINISH: 4 }, subscriptions: 10 })
  expect(usual.carts.b1002).toBeGreaterThan(15)
})

test.each([
  '2026-01-01T00:05',
  '2026-03-29T12:00',
  '2026-07-05T23:55',
  '2026-10-25T08:00',
  '2027-01-31T18:00',
  '2027-04-30T00:30',
  '2027-08-15T12:00',
  '2028-02-29T09:00',
])('a world of %s starts with the same', (day) => {
  expect(holdingsOn(day)).toEqual(usual)
})
