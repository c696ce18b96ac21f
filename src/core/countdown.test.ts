/*
 * Checks the countdown on a faked clock, with the server's time set an hour ahead of the phone,
 * and the text forms of a remaining time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { effectScope, nextTick, ref } from 'vue'
import { clockText, daysText, useCountdown } from './countdown'
import { noteServerTime } from './server-clock'

const now = new Date('2026-03-05T08:00:00')
const scope = effectScope()

beforeEach(() => void vi.useFakeTimers({ now }))
afterEach(() => {
  scope.stop()
  // Gives the server clock the phone's own time again, so that the hour's lead does not reach a
  // later test.
  noteServerTime(new Headers({ date: new Date().toUTCString() }))
  vi.useRealTimers()
})

test('counts by the clock of the server and tells once of each end', async () => {
  // The phone is an hour late.
  noteServerTime(new Headers({ date: new Date(now.getTime() + 3_600_000).toUTCString() }))
  const end = ref<string | undefined>('2026-03-05 09:00:02')
  const over = vi.fn()
  const left = scope.run(() => useCountdown(() => end.value, over))!
  expect(clockText(left.value)).toBe('00:00:02')
  vi.advanceTimersByTime(10_000)
  expect([left.value, over.mock.calls.length]).toEqual([0, 1])

  end.value = undefined
  await nextTick()
  expect(over).toHaveBeenCalledTimes(1)
  end.value = '2026-03-07 11:05:17'
  await nextTick()
  // The ten seconds above brought the server's clock to 09:00:10, which leaves 2 days and
  // 02:05:07; clockText has no days, so 48 + 2 hours make 50.
  expect(clockText(left.value)).toBe('50:05:07')
  end.value = '2026-03-05 08:59:59'
  await nextTick()
  expect(over).toHaveBeenCalledTimes(2)
})

test.each([
  [90_061_000, '01天01:01:01'],
  [3_661_000, '01:01:01'],
  [864_000_000, '10天00:00:00'],
])('%i ms are %s', (left, text) => {
  expect(daysText(left)).toBe(text)
})
