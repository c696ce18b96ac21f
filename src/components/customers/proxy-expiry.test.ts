/*
 * Checks which expiry text a power of attorney gets, with and without regard to the identity card.
 */
import { expect, test, vi } from 'vitest'
import { proxyExpiry } from './proxy-expiry'

test.each([
  ['2024-05-10', '2024-05-10', ''],
  ['2024-05-09', '2030-01-01', '（已过期）'],
  ['2030-01-01', '2024-05-09 23:59:59', '（身份证已过期）'],
  ['', '2030-01-01', '（已过期）'],
  [undefined, undefined, '（已过期）'],
  ['2030-01-01', undefined, '（身份证已过期）'],
  ['长期', '2030-01-01', '（已过期）'],
])('on 10 May 2024, valid until %s with an identity card until %s: "%s"', (proxyEndDate, ipEndDate, expiry) => {
  // Months count from 0, so 4 is May. At 18:00 a date of the same day must still be valid.
  vi.useFakeTimers({ now: new Date(2024, 4, 10, 18) })
  expect(proxyExpiry({ proxyEndDate, ipEndDate })).toBe(expiry)
  expect(proxyExpiry({ proxyEndDate, ipEndDate }, { ignoresCard: true })).toBe(expiry === '（身份证已过期）' ? '' : expiry)
  vi.useRealTimers()
})
