// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { store } from '@/core/store'
import { hasAgreedToConvention } from './convention'

// The request succeeds with null data. Only an isNotification of Y counts as not agreed, so null
// passes, whereas a failed request would give false.
vi.mock('@/platform/http', () => ({
  request: () => ({
    promise: Promise.resolve({ statusCode: 200, header: new Headers(), data: { code: '0', msg: '', data: null } }),
    abort() {},
  }),
}))

test('a customer whom the server asks for nothing may order', async () => {
  store.changeToken('token')
  expect(await hasAgreedToConvention()).toBe(true)
})
