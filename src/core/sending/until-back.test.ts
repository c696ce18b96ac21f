// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { $_msg } from '../util/toast'
import { useUntilBack } from './until-back'

/**
 * Takes the closing function that `useUntilBack` hands over, so that the test can go back itself.
 */
let goBack = () => {}
vi.mock('../navigation', () => ({
  usePage: () => ({ behindMask: (answer: unknown) => answer, onUnload: () => {}, isClosed: () => false }),
}))
vi.mock('@/platform/pages', async original => ({
  ...await original<object>(),
  useBackCloses: (_: unknown, close: () => void) => { goBack = close },
}))
vi.mock('../util/toast', () => ({ $_msg: vi.fn() }))

test('whoever goes back within two seconds of his tap still wants what he has tapped for', async () => {
  vi.useFakeTimers()
  const untilBack = effectScope().run(() => useUntilBack('订单未提交'))!
  // This question is never answered, so only giving up ends the wait. The catch takes the
  // rejection that follows.
  const price = untilBack(() => new Promise(() => {})).catch(() => {})
  vi.advanceTimersByTime(1900)
  goBack()
  expect($_msg).not.toHaveBeenCalled()
  // Now 2100 ms have passed since the tap, more than the default 2000.
  vi.advanceTimersByTime(200)
  goBack()
  await price
  expect($_msg).toHaveBeenCalledWith('订单未提交')
})
