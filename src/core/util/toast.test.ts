/*
 * Runs on fake timers, so seconds pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { shownToast } from '@/platform/dialogs/toast'
import { $_msg, sayBelow } from './toast'

beforeEach(() => { vi.useFakeTimers() })
afterEach(() => { vi.useRealTimers() })

test('what is said below something else leaves the time to read both', () => {
  void $_msg('订单已取消', 3000)
  void sayBelow('暂无权限')
  // The joined text differs from the news alone, so `sayBelow` gives it 3000 ms from here.
  vi.advanceTimersByTime(2900)
  expect(shownToast.value?.title).toBe('订单已取消\n暂无权限')
  vi.advanceTimersByTime(100)
  expect(shownToast.value).toBeUndefined()
})
