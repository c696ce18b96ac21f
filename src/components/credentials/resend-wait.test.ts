/*
 * Runs the code button's countdown on fake timers, for the default style, a different last second
 * and a different text.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { useResendWait } from './resend-wait'

afterEach(() => vi.useRealTimers())

test.each([
  [{}, ['重新获取60s', '重新获取59s', '重新获取1s', '重新获取']],
  [{ last: 0 }, ['重新获取60s', '重新获取59s', '重新获取1s', '重新获取0s', '重新获取']],
  [{ text: (seconds: number) => `${seconds}s后重新获取` }, ['60s后重新获取', '59s后重新获取', '1s后重新获取', '重新获取']],
])('the code button counts as %o says, and again from the start with a new code', (style, [first, ...texts]) => {
  vi.useFakeTimers()
  const { countdown, countDown } = effectScope().run(() => useResendWait(style))!
  countDown()
  // Seven seconds pass before the second start, so the text is back at 60 only if counting begins
  // anew.
  vi.advanceTimersByTime(7000)
  countDown()
  expect(countdown.text).toBe(first)
  for (const [index, text] of texts.entries()) {
    // The steps lead from 60 to 59, then by 58 seconds to 1, and on by single seconds.
    vi.advanceTimersByTime(index === 1 ? 58_000 : 1000)
    expect(countdown).toEqual({ text, isRunning: text !== '重新获取' })
  }
})
