// @vitest-environment jsdom
import type { SelectCustomer } from '@/records/customer'
import type { PageQuery, PageResult } from '@/records/page'
import type { UserInfo } from '@/records/user'
import { beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { Failure } from '@/platform/failure'
import { usePagedList } from '../lists/paged-list'
import { clearSession } from '../session/clear'
import { serve } from '../session/served-customer'
import { store } from '../store'
import { $_http } from './client'
import { CallDropped } from './in-flight'

interface Sent {
  path: string
  answer: (data: unknown, code?: number) => Promise<void>
}

/** What has reached the server and waits for an answer. */
const sent: Sent[] = []
/**
 * A timer fires after the pending promise callbacks, so calls that waited only for resolved
 * promises have gone out by then.
 */
const settled = () => new Promise<void>(resolve => setTimeout(resolve))

// Each request waits in sent until a test answers it or the client aborts it; whichever comes
// first settles the promise, and the other then has no effect. Paths shrink to their last part:
// /x/lht/user/record becomes record.
vi.mock('@/platform/http', () => ({
  request: ({ url }: { url: string }) => {
    let abort = () => {}
    const promise = new Promise((resolve, reject) => {
      abort = () => reject(new Failure('请求已取消'))
      sent.push({
        path: url.split('/').at(-1)!,
        answer: (data, code = 0) => {
          resolve({ statusCode: 200, header: new Headers(), data: { code, msg: '', data } })
          return settled()
        },
      })
    })
    return { promise, abort }
  },
}))

const customer = (name: string) => ({ buyersNm: name, ettleAccountId: name, userId: name }) as SelectCustomer
const paths = () => sent.map(({ path }) => path)
/**
 * Removes the call, so that paths() lists only what no test has taken yet. The call must have been
 * sent before.
 */
const take = (path: string) => sent.splice(sent.findIndex(call => call.path === path), 1)[0]!

async function signIn(loginId: string, served?: SelectCustomer) {
  store.changeToken(loginId)
  store.changeUserInfo({ loginId, defaultOrg: { orgId: '1' }, memberDetailsVo: { memberType: 'SALESMAN' } } as UserInfo)
  if (served) {
    // Not awaited at once, because serving needs the answer to selectBranch that is given below.
    const serving = serve(served)
    await settled()
    await take('selectBranch').answer(null)
    await serving
  }
}

beforeEach(() => {
  clearSession()
  // Emptied in place, because the mock keeps pushing to this same array.
  sent.length = 0
})

test('a list that loads while the customer changes shows the goods of the new one', async () => {
  await signIn('a', customer('former'))
  const goods = usePagedList((query: PageQuery<object>) => $_http.post<PageResult<string>>('/x/goods', query))
  void goods.refresh()
  await settled()
  const late = take('goods')

  const serving = serve(customer('next'))
  await settled()
  // goods was taken but not answered, so an empty list shows that selectBranch is still held back.
  expect(paths(), 'the former one is finished first').toEqual([])
  await late.answer({ records: ['former price'], total: 1 })
  await take('selectBranch').answer(null)
  await serving
  await nextTick()
  expect(goods.rows).toEqual([])
  await settled()
  // The test does not refresh again: the list is expected to ask anew by itself once the customer
  // has changed.
  await take('goods').answer({ records: ['next price'], total: 1 })
  expect(goods.rows).toEqual(['next price'])
})

test('nothing is asked for a customer before the server serves him', async () => {
  await signIn('a')
  store.changeSelectCustomer(customer('restored'))
  const cart = $_http.get('/x/cart')
  const user = $_http.get('/x/lht/user/record')
  await settled()
  // The user's record does not depend on the customer and goes out at once; cart is expected only
  // after selectBranch is answered.
  expect(paths().sort()).toEqual(['record', 'selectBranch'])
  await take('record').answer(null)
  await take('selectBranch').answer(null)
  await take('cart').answer(null)
  await Promise.all([cart, user])
})

test('what was meant for a customer whom the server refuses is not done for nobody', async () => {
  await signIn('b')
  store.changeSelectCustomer(customer('frozen'))
  // Turns the rejection into a value, so that it is handled whenever it comes and can be compared
  // later.
  const order = $_http.post('/x/order').catch(reason => reason)
  await settled()
  await take('selectBranch').answer(null, 1)
  expect(await order).toBeInstanceOf(CallDropped)
  expect([paths(), store.selectCustomer]).toEqual([[], null])
})

test('an answer that comes after a log-out reaches nobody', async () => {
  await signIn('a')
  const record = $_http.get('/x/lht/user/record').catch(reason => reason)
  await settled()
  clearSession()
  await signIn('b')
  // By now b is signed in. The answer is a success, yet the caller from a's session must not get
  // it.
  await take('record').answer({ loginId: 'a' })
  expect(await record).toBeInstanceOf(CallDropped)
})
