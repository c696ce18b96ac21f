// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { storage } from './storage'

// Runs the storage against jsdom's localStorage, emptied before each test; values held only in the
// module's memory survive that emptying.
beforeEach(() => localStorage.clear())

test('nobody shares an object with the storage', () => {
  const customer = { buyersNm: '仁和药房', tags: ['a'] }
  storage.set('customer', customer)
  customer.tags.push('b')
  storage.get<typeof customer>('customer')!.tags.push('c')
  expect(storage.get('customer')).toEqual({ buyersNm: '仁和药房', tags: ['a'] })
})

test('a clearing leaves the id of the device', () => {
  // Written past `storage`, whose `keys` hides names that start with "_cap" and so keeps `clear`
  // off them.
  localStorage.setItem('_capuid', 'device')
  storage.set('token', 't')
  storage.clear()
  expect([storage.get('token'), localStorage.getItem('_capuid')]).toEqual([undefined, 'device'])
})

test('what a full storage has no room for holds until the app ends', () => {
  storage.set('draft', 'old')
  // Longer than jsdom's default quota of 5,000,000, so `setItem` throws and the old text stays.
  const long = 'x'.repeat(6_000_000)
  expect([storage.set('draft', long), storage.get('draft') === long, localStorage.getItem('draft')]).toEqual([false, true, '"old"'])
  // A value that fits must also drop the one in memory, which `get` would prefer.
  expect([storage.set('draft', 'new'), storage.get('draft')]).toEqual([true, 'new'])
})

test('where site data is forbidden, everything holds until the app ends', () => {
  vi.spyOn(window, 'localStorage', 'get').mockImplementation(() => {
    throw new DOMException('Access is denied for this document.', 'SecurityError')
  })
  storage.set('token', 't')
  storage.remove('draft')
  expect(storage.keys()).toEqual(['token'])
})
