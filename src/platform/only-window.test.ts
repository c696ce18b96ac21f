// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { claimApp } from './only-window'

test('where site data is forbidden, which forbids locks, no window is taken for the second one', async () => {
  // claimApp answers false only for a TimeoutError. This name differs, and the lock was never
  // held, so no reload follows.
  const request = () => Promise.reject(new DOMException('Access to the Locks API is denied in this context.', 'SecurityError'))
  vi.stubGlobal('navigator', { locks: { request } })
  expect(await claimApp()).toBe(true)
})
