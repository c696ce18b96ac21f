/*
 * Checks that the seeded world looks alike whatever day or hour it is created. Two helpers freeze
 * or steer the clock, build a world and boil it down to plain data: one counts what there is, for
 * comparing days, the other keeps order and progress, for comparing hours. The counts of one
 * reference day are taken while the module loads, and the tests hold other days against them. Both
 * helpers put the real clock back before they return.
 */
import { expect, test, vi } from 'vitest'
import { afterSales } from '../world/after-sales/after-sales-cases.ts'
import { returnTasks } from '../world/after-sales/return-tasks.ts'
import { carts } from '../world/cart/carts.ts'
import { varietySubscriptions } from '../world/goods/variety-subscriptions.ts'
import { inboxOf } from '../world/messages/inbox.ts'
import { shortages } from '../world/orders/out-of-stock.ts'
import { purchases } from '../world/purchases/purchases.ts'
import { midnight } from '../world/time.ts'
import { inquiries } from '../world/zone/inquiries.ts'
import { transferOrders } from '../world/zone/transfer-orders.ts'
import { zoneMessages } from '../world/zone/zone-messages.ts'
import { createWorld } from './index.ts'

const countBy = (names: (string | number)[]) =>
  names.reduce<Record<string, number>>((counts, name) => ({ ...counts, [name]: (counts[name] ?? 0) + 1 }), {})

/** How much there is of everything. How many orders come before the last year depends on the month. */
function holdingsOn(day: string) {
  // Only `Date` is faked, so real timers keep running. A day such as `2026-12-25T12:00` has no
  // offset and is therefore read as local time.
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

/**
 * The reference for the tests by day, built once at load.
 */
const usual = holdingsOn('2026-12-25T12:00')

test('a world starts with something in every state', () => {
  expect(Object.keys(usual.orders)).toEqual(
    expect.arrayContaining(['UNREVIEWED', 'WAIT_APPROVE', 'WAIT_PAY', 'WAIT_SEND', 'SENDING', 'SEND', 'FINISH', 'CANCEL', 'CLOSED']),
  )
  // Keys that look like whole numbers come in ascending order, so this list does not depend on
  // which shortage is met first. It is exact: a state `2` would fail it.
  expect(Object.keys(usual.shortages)).toEqual(['0', '1', '3', '4'])
  expect(Object.keys(usual.afterSales)).toHaveLength(15)
  // Only the keys named here are compared; further carts or states of return tasks would pass.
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

/** What lists show of a world that began at this hour: whose each entry is and how far it has come, the newest first. */
function listsAt(hour: string) {
  let time = new Date(`2026-12-25T${hour}`).getTime()
  vi.useFakeTimers({ now: time, toFake: ['Date'] })
  // A clock that stands still would hide what depends on what is made first.
  const clock = vi.spyOn(Date, 'now').mockImplementation(() => {
    // Each reading of `Date.now()` is a millisecond later than the one before: the third gives the
    // start plus 3. Setting the system time as well lets `new Date()` keep up.
    vi.setSystemTime(++time)
    return time
  })
  const world = createWorld()
  // The time itself stays out of the text, since it differs from hour to hour; only the order it
  // leads to is compared. `time` is read when the list is made, so an entry counts as `to come` if
  // it lies after the clock's latest reading.
  const newestFirst = <T extends { created: number }>(entries: Iterable<T>, ...facts: (keyof T)[]) =>
    [...entries].sort((one, other) => other.created - one.created)
      .map(entry => [entry.created > time ? 'to come' : '', ...facts.map(fact => entry[fact])].join(' '))
  const viewer = { loginId: 'cloud', orgId: '1001' }
  const lists = {
    orders: newestFirst(world.orders.values(), 'orderId', 'salesmanId', 'buyersId', 'processStatCode', 'isPayed'),
    purchases: newestFirst(world.of(purchases), 'purchaseOrderId', 'salesmanId', 'buyersId', 'source'),
    shortages: newestFirst(world.of(shortages), 'shortageId', 'state'),
    afterSales: newestFirst(world.of(afterSales), 'caseId', 'orderId', 'state'),
    returnTasks: world.of(returnTasks).map(task => [task.taskId, task.salesmanId, task.content.buyersId, task.state]),
    transferOrders: newestFirst(world.of(transferOrders).values(), 'orderId', 'buyerOrgId', 'sellerOrgId'),
    inquiries: newestFirst(world.of(inquiries), 'inquiryId', 'orgId', 'isEnded'),
    messages: inboxOf(world, { loginId: 'sales', salesmanId: 's1', orgId: '1001' }).map(({ msgId, isRead }) => [msgId, isRead]),
    zoneMessages: zoneMessages(world, viewer).map(({ transactionId, titleCopy, isRead }) => [transactionId, titleCopy, isRead]),
  }
  // The spy sits on the faked `Date`, so it goes first and the fake after it.
  clock.mockRestore()
  vi.useRealTimers()
  return lists
}

test('a world starts with the same at every hour, in the same order', () => {
  const atNoon = listsAt('12:00')
  // The other hours must equal noon, so this one check rules out entries from the future for them
  // too.
  expect(JSON.stringify(atNoon)).not.toContain('to come')
  for (const hour of ['00:05', '08:00', '17:30', '23:55']) expect(listsAt(hour), hour).toEqual(atNoon)
}, 60_000)
