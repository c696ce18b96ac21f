import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isFromThen, noteServerTime, serverNow } from './server-clock'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** How far the phone's clock is ahead of the server's, in ms. */
let fast = 0
const onServer = () => Date.now() - fast

/** An answer that the server gives `up` ms after it was asked, and that arrives `down` ms later. */
function answer(up: number, down: number) {
  const asked = Date.now()
  vi.advanceTimersByTime(up)
  const date = new Date(onServer()).toUTCString()
  vi.advanceTimersByTime(down)
  noteServerTime(new Headers({ date }), asked)
}

/** Some quick answers, at different parts of a second. */
function answers(check = () => {}) {
  for (let count = 0; count < 20; count++) {
    answer(40, 30)
    check()
    vi.advanceTimersByTime(370)
  }
}

test.each([
  ['right', 0],
  ['half a second fast', 500],
  ['two seconds fast', 2000],
  ['an hour slow', -3_600_000],
  ['a day fast', 86_400_000],
])('when the phone is set and is %s then, it is soon hardly behind the server and never ahead', (_, difference) => {
  fast = difference
  answers()
  answers(() => expect(serverNow()).toBeLessThanOrEqual(onServer()))
  const behind = () => onServer() - serverNow()
  expect(behind()).toBeLessThan(200)
  // Late answers change nothing, wherever the time went.
  const before = behind()
  answer(3500, 20)
  answer(20, 3500)
  answer(9000, 9000)
  expect(behind()).toBeLessThanOrEqual(before)
})

test.each([
  ['China\'s, where it names none', {}, '2026-03-05 16:00:00'],
  ['the one that it names', { 'x-utc-offset': '-300' }, '2026-03-05 03:00:00'],
])('what the server writes is read in its own time zone: %s', (_, zone, text) => {
  const eight = Date.parse('2026-03-05T08:00:00Z')
  noteServerTime(new Headers(zone), eight)
  expect([-3600, -60, 0, 1].map(seconds => isFromThen(text, eight + seconds * 1000))).toEqual([false, true, true, false])
  const minute = text.slice(0, -3)
  expect([-3600, -60, 0, 59, 60].map(seconds => isFromThen(minute, eight + seconds * 1000))).toEqual([false, true, true, true, false])
})
