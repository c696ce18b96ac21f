// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { store } from '@/core/store'
import { checkOrder } from './order-check'

/**
 * The mock reads this when a request is made, so each case must set it before calling checkOrder.
 */
let convention: { isNotification: string } | null

vi.mock('@/platform/http', () => ({
  // checkOrder sends two requests. The URL tells them apart: the convention gets the answer under
  // test, the other a filled check, whose object makes the result truthy.
  request: ({ url }: { url: string }) => ({
    promise: Promise.resolve({ statusCode: 200, header: new Headers(), data: {
      code: '0',
      msg: '',
      data: url.includes('Convention') ? convention : { isCheckSettlement: 'Y' },
    } }),
    abort() {},
  }),
}))

test.each([
  ['whom the server asks for nothing', null, true],
  ['who has agreed', { isNotification: 'N' }, true],
  ['who has yet to agree to the convention', { isNotification: 'Y' }, false],
])('a customer %s: may he order?', async (_, answer, mayOrder) => {
  store.changeToken('token')
  convention = answer
  expect(Boolean(await checkOrder(() => {}))).toBe(mayOrder)
})
