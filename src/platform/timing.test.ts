/*
 * Runs both timers through one series of calls on a fake clock, logging when each acts and with
 * which value.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { debounce, throttle } from './timing'

beforeEach(() => void vi.useFakeTimers())

// Calls come at 0, 100, 150, 600 and 1600 ms. Debouncing, c waits until 150 + 300 = 450; `cancel`
// stops e only where it still waits.
test.each([
  ['debounce', debounce, false, '450:c 900:d'],
  ['debounce, leading', debounce, true, '0:a 600:d 1600:e'],
  ['throttle', throttle, true, '0:a 600:d 1600:e'],
  ['throttle, trailing', throttle, false, '300:c 900:d'],
])('%s of 300 ms: three calls in a row, a late one and a cancelled one', (_, timed, leading, acted) => {
  const start = Date.now()
  const log: string[] = []
  const call = timed((name: string) => log.push(`${Date.now() - start}:${name}`), 300, { leading })
  call('a')
  vi.advanceTimersByTime(100)
  call('b')
  vi.advanceTimersByTime(50)
  call('c')
  vi.advanceTimersByTime(450)
  call('d')
  vi.advanceTimersByTime(1000)
  call('e')
  call.cancel()
  vi.advanceTimersByTime(1000)
  expect(log.join(' ')).toBe(acted)
})
