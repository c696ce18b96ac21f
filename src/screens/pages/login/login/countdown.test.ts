/*
 * Runs the countdown on fake time, from the first second to the moment when it ends by itself.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { useCountdown } from './countdown'

afterEach(() => vi.useRealTimers())

test('another code may be sent sixty-one seconds after the last', () => {
  vi.useFakeTimers()
  // The scope stands in for the component that the composable would otherwise run in.
  const { countdown, countDown } = effectScope().run(useCountdown)!
  countDown()
  // The waits add up: 59 shows after 1 second, 0 after 60, and the end comes at 61.
  for (const [after, text, isRunning] of [[1, '重新获取59s', true], [59, '重新获取0s', true], [1, '重新获取', false]] as const) {
    vi.advanceTimersByTime(after * 1000)
    expect(countdown).toEqual({ text, isRunning })
  }
})
