/*
 * Tests the countdown and the repeated asking on fake timers, with the server's time fed in
 * through a date header. An effect scope stands in for the component, and the shared ref `shown`
 * for the page being in front. `openSales` plays both page and server: what the server holds
 * reaches the page only through a reload.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { effectScope, nextTick, ref } from 'vue'
import { clockText, daysText, useCountdown, useRefreshAtEnd } from './countdown'
import { noteServerTime } from '../request/server-clock'

/** The page is in front. */
const shown = ref(true)
// Vitest moves this call above the imports. That works because `shown` is read only when `usePage`
// runs, not when the factory does.
vi.mock('../navigation', () => ({ usePage: () => ({ shown }) }))

const now = new Date('2026-03-05T08:00:00')
let scope: ReturnType<typeof effectScope>

const hearServer = (time: number) => noteServerTime(new Headers({ date: new Date(time).toUTCString() }), Date.now())

beforeEach(() => {
  vi.useFakeTimers({ now })
  // Takes back the hour by which the first test moves the server's clock.
  hearServer(now.getTime())
  scope = effectScope()
})
afterEach(() => {
  // Takes the callbacks off the interval that all countdowns share, while its timer is still a
  // fake one; otherwise they would run on into the next test.
  scope.stop()
  vi.useRealTimers()
})

test('counts by the clock of the server', async () => {
  // The phone is an hour late.
  hearServer(now.getTime() + 3_600_000)
  const end = ref<string | undefined>('2026-03-05 09:00:02')
  const left = scope.run(() => useCountdown(() => end.value))!
  expect(clockText(left.value)).toBe('00:00:02')
  vi.advanceTimersByTime(10_000)
  expect(left.value).toBe(0)
  end.value = '2026-03-07 11:05:17'
  await nextTick()
  // The server's clock now stands at 09:00:10, so two days, 2 hours, 5 minutes and 7 seconds are
  // left: 48 + 2 = 50 hours.
  expect(clockText(left.value)).toBe('50:05:07')
})

/** A page with two sales of which the server decides when they are over. Asking takes half a second. */
function openSales(...seconds: number[]) {
  const sales = ref(seconds.map(second => now.getTime() + second * 1000))
  const server = { sales: sales.value, fails: false }
  const asked: number[] = []
  const reload = () => { sales.value = [...server.sales] }
  scope.run(() => useRefreshAtEnd(() => sales.value, async () => {
    asked.push(Math.round((Date.now() - now.getTime()) / 1000))
    await new Promise(resolve => setTimeout(resolve, 500))
    if (server.fails)
      throw new Error('no answer')
    reload()
  }))
  return { asked, server, reload, pass: (time: number) => vi.advanceTimersByTimeAsync(time * 1000) }
}

test('what has ended is asked about until the server agrees, each time a little later', async () => {
  const { asked, server, pass } = openSales(5, 60)
  await pass(4)
  expect(asked).toEqual([])
  server.fails = true
  await pass(4)
  server.fails = false // from now on it says: not yet
  await pass(42)
  const pauses = asked.slice(1).map((time, place) => time - asked[place]!)
  expect(asked[0]).toBe(5)
  expect(pauses.length).toBeGreaterThan(2)
  // Strictly growing: the questions come at 5, 7, 11, 19 and 35 seconds, so the pauses are 2, 4, 8
  // and 16.
  expect(pauses).toEqual([...new Set(pauses)].sort((one, other) => one - other))

  // The next one does not wait for the first one's turn.
  const before = asked.length
  await pass(11)
  // The first sale's next turn would be at 67. The second end changes the list of passed ends,
  // which sets the wait back to zero.
  expect(asked.slice(before)).toContain(60)
  server.sales = []
  await pass(200)
  const last = asked.length
  await pass(2000)
  expect(asked).toHaveLength(last)
})

test('a page that is covered asks when it is back, and every reload is looked at', async () => {
  const { asked, server, reload, pass } = openSales(5)
  shown.value = false
  await pass(100)
  expect(asked).toEqual([])
  shown.value = true
  await pass(1)
  expect(asked).toHaveLength(1)
  await pass(60)
  const before = asked.length
  reload()
  await pass(1)
  // Without the reload the next question would come a second later, at 163.
  expect(asked).toHaveLength(before + 1)
  server.sales = []
  reload()
  await pass(1000)
  expect(asked).toHaveLength(before + 1)
})

// 90,061,000 is one day of 86,400,000 plus 3,661,000, which is 01:01:01. Below a day the day part
// is left out.
test.each([
  [90_061_000, '01天01:01:01'],
  [3_661_000, '01:01:01'],
  [864_000_000, '10天00:00:00'],
])('%i ms are %s', (left, text) => {
  expect(daysText(left)).toBe(text)
})
