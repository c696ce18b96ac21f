// @vitest-environment jsdom
import { beforeEach, expect, test } from 'vitest'
import { storage } from './storage'

beforeEach(() => localStorage.clear())

test('nobody shares an object with the storage', () => {
  const customer = { buyersNm: '仁和药房', tags: ['a'] }
  storage.set('customer', customer)
  customer.tags.push('b')
  storage.get<typeof customer>('customer')!.tags.push('c')
  expect(storage.get('customer')).toEqual({ buyersNm: '仁和药房', tags: ['a'] })
})

test('a clearing leaves the id of the device', () => {
  localStorage.setItem('_capuid', 'device')
  storage.set('token', 't')
  storage.clear()
  expect([storage.get('token'), localStorage.getItem('_capuid')]).toEqual([undefined, 'device'])
})

test('a full storage reports failure and keeps the old value', () => {
  storage.set('draft', 'old')
  expect(() => storage.set('draft', 'x'.repeat(6_000_000))).toThrow('存储失败')
  expect(storage.get('draft')).toBe('old')
})
