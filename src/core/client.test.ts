// @vitest-environment jsdom
import type { SelectCustomer } from '@/records/customers/customer'
import type { PageQuery, PageResult } from '@/records/app/page'
import type { UserInfo } from '@/records/people/user'
import type { Page } from './navigation'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { effectScope, nextTick, toValue } from 'vue'
import { Failure } from '@/platform/failure'
import { shownLoading } from '@/platform/dialogs/loading'
import { shownToast } from '@/platform/dialogs/toast'
import { usePagedList } from './lists/paged-list'
import { useRecord } from './lists/record'
import { clearSession } from './session/clear'
import { restoreCustomer, startServing } from './served-customer/announce'
import { readyToSwitch } from './served-customer/ready-to-switch'
import { forgetBrokenOff, onItsWay } from './request/on-its-way'
import { useCustomerSwitch } from './switch-customer'
import { storage } from './storage'
import { store } from './store'
import { $_msg } from './util/toast'
import { $_http, ask, change } from './client'
import { CallDropped } from './request/in-flight'
import { quietly } from './request/quietly'
import { useUntilBack } from './sending/until-back'

/**
 * One request that has reached the mocked server, with the means to end it. `answer` and
 * `loseLine` resolve only after the app has had time to react, so a test can look at the result
 * right after awaiting them. `isCalledBack` is set when the client aborts the request.
 */
interface Sent {
  path: string
  answer: (data: unknown, code?: number, msg?: string) => Promise<void>
  loseLine: () => Promise<void>
  isCalledBack?: boolean
}

/** What has reached the server and waits for an answer. */
const sent: Sent[] = []
/**
 * A timer runs after all promise steps that are already waiting. Under fake timers it fires only
 * when the clock is advanced, which is why those tests do not await `answer` but move the clock
 * themselves.
 */
const settled = () => new Promise<void>(resolve => setTimeout(resolve))

// Replaces the network: each request is put into `sent` and stays open until a test answers it,
// breaks its line or the client aborts it.
vi.mock('@/platform/http', () => ({
  request: ({ url }: { url: string }) => {
    let abort = () => {}
    const promise = new Promise((resolve, reject) => {
      const call: Sent = {
        path: url.split('/').at(-1)!,
        // The HTTP status is 200 throughout; a refusal is told by a `code` other than 0 in the
        // body.
        answer: (data, code = 0, msg = '') => {
          resolve({ statusCode: 200, header: new Headers(), data: { code, msg, data } })
          return settled()
        },
        loseLine: () => {
          reject(new Failure('网络错误', 1009))
          return settled()
        },
      }
      sent.push(call)
      // Rejects the promise as an abort would. Once the call has been answered the rejection has
      // no effect, but the mark is still set.
      abort = () => {
        call.isCalledBack = true
        reject(new Failure('请求已取消'))
      }
    })
    return { promise, abort }
  },
}))

/** The page on which customers are chosen. */
const list = { id: 0, behindMask: (answer: unknown) => answer, onUnload: () => {}, isClosed: () => false, askOverPage: async () => true }
/**
 * Plays the user's way back. It holds the `close` that was registered last, so going back ends the
 * latest step that waits for it.
 */
let goBack = () => {}
// `vi.mock` is moved above the declarations of this file, so `list` may be read only inside the
// function, when `usePage` is called.
vi.mock('./navigation', async original => ({ ...await original<object>(), usePage: () => list }))
vi.mock('@/platform/pages', async original => ({
  ...await original<object>(),
  useBackCloses: (_: unknown, close: () => void) => { goBack = close },
}))

const customer = (name: string) => ({ buyersNm: name, ettleAccountId: name, userId: name }) as SelectCustomer
const paths = () => sent.map(({ path }) => path)
/**
 * Removes the first open call with this path and returns it. The call must have been sent by then,
 * so tests first let the app run on. Paths are the last part of the address: "/x/lht/user/record"
 * is "record".
 */
const take = (path: string) => sent.splice(sent.findIndex(call => call.path === path), 1)[0]!

/**
 * Signs in, with `loginId` serving as the token too. A `served` customer goes through a real
 * announcement that the server confirms, whereas `store.changeSelectCustomer` in the tests below
 * sets one who still has to be announced. With `served` it needs the real clock, because it awaits
 * `settled`.
 */
async function signIn(loginId: string, served?: SelectCustomer) {
  store.changeToken(loginId)
  store.changeUserInfo({ loginId, defaultOrg: { orgId: '1' }, memberDetailsVo: { memberType: 'SALESMAN' } } as UserInfo)
  if (served) {
    const serving = startServing(served)
    await settled()
    await take('selectBranch').answer(null)
    await serving
  }
}

/** What a page holds ends with the test. */
let page = effectScope()
/**
 * Runs a composable in the scope of the test's page, so that its watchers and clean-ups end when
 * the page is stopped.
 */
const onPage = <Result>(setup: () => Result): Result => page.run(setup)!

// Session, toast and open calls are shared by all tests of this file and would otherwise leak from
// one into the next.
beforeEach(() => {
  clearSession()
  shownToast.value = undefined
  sent.length = 0
  page = effectScope()
})
afterEach(() => {
  page.stop()
  vi.useRealTimers()
})

const pageGoods = (query: PageQuery<object>) => ask.post<PageResult<string>>('/x/pageGoods', query)
// The second request reaches the client only after a pause, so it is no longer sent in the same
// step as the `refresh` that caused it.
test.each([
  ['at once', pageGoods],
  ['after something else', (query: PageQuery<object>) => settled().then(() => pageGoods(query))],
])('a list that loads while the customer changes shows the goods of the new one, asked for %s', async (_, request) => {
  await signIn('a', customer('former'))
  const goods = onPage(() => usePagedList(request))
  void goods.refresh()
  await settled()
  const late = take('pageGoods')

  const serving = readyToSwitch({} as Page, customer('next')).then(() => startServing(customer('next')))
  await settled()
  // While the customer changes, the server may have answered for the former or the next one. Such
  // rows must not be shown; the list stays empty until it has asked again.
  await late.answer({ records: ['price of either'], total: 1 })
  await settled()
  expect(goods.rows).toEqual([])
  await take('selectBranch').answer(null)
  await serving
  await nextTick()
  await settled()
  await take('pageGoods').answer({ records: ['next price'], total: 1 })
  expect(goods.rows).toEqual(['next price'])
})

test('what was asked about a customer is asked again when somebody else was announced meanwhile, and refused', async () => {
  await signIn('a', customer('former'))
  const goods = onPage(() => usePagedList(pageGoods))
  void goods.refresh()
  await settled()
  const serving = startServing(customer('next'))
  await settled()
  await take('pageGoods').answer({ records: ['price of either'], total: 1 })
  // The next customer is refused, so the former one has to be announced anew. Only after the
  // second `selectBranch` is the list asked for again, and then with his prices.
  await take('selectBranch').answer(null, 1)
  await serving
  await settled()
  await take('selectBranch').answer(null)
  await settled()
  await take('pageGoods').answer({ records: ['former price'], total: 1 })
  expect(goods.rows).toEqual(['former price'])
})

test('nothing is asked for a customer before the server serves him', async () => {
  await signIn('a')
  store.changeSelectCustomer(customer('restored'))
  const cart = $_http.get('/x/cart')
  const user = $_http.get('/x/lht/user/record')
  await settled()
  // The user's record does not depend on a customer and goes out at once; the cart waits until
  // `selectBranch` is answered.
  expect(paths().sort()).toEqual(['record', 'selectBranch'])
  await take('record').answer(null)
  await take('selectBranch').answer(null)
  await take('cart').answer(null)
  await Promise.all([cart, user])
})

test('a customer whom both checks refuse is refused once', async () => {
  await signIn('a')
  const choice = onPage(useCustomerSwitch)(customer('frozen'))
  await settled()
  // Both checks are on their way at the same time. The second refusal arrives after the first and
  // must not replace its toast.
  const others = take('getOrderApplyReturnSalesmanReceiveAddr')
  await take('checkBuyersInfo').answer(null, 1, '该客户已冻结')
  await others.answer(null, 1, '客户状态异常')
  expect([await choice, shownToast.value?.title]).toEqual([false, '该客户已冻结'])
})

describe('until what was sent for the served customer has ended, nobody else can be served', () => {
  beforeEach(() => signIn('a', customer('served')))
  const isHeldUp = () => onItsWay().length > 0
  // Chooses a customer and lets both checks pass; the announcement that follows is left to the
  // test. It needs fake timers, and each answer is followed by a step of the clock so that the app
  // can take it in.
  async function choose(name: string) {
    void onPage(useCustomerSwitch)(customer(name))
    await vi.advanceTimersByTimeAsync(1)
    for (const check of ['checkBuyersInfo', 'getOrderApplyReturnSalesmanReceiveAddr']) {
      void take(check).answer(null)
      await vi.advanceTimersByTimeAsync(1)
    }
  }

  // The number is how many milliseconds the order still holds others up after `end`. The test
  // looks 100 ms before and 100 ms after that: for 7000 it is held up at 6900 and free at 7100. In
  // the third case nothing ends the order, and a clock set forward by an hour must not shorten the
  // minute.
  test.each<[string, (order: Sent) => Promise<void>, number]>([
    ['an order that is answered', order => order.answer(null), 0],
    ['one whose line has broken, which the server may be at', order => order.loseLine(), 7000],
    ['one that nothing is heard of while the phone\'s clock jumps', async () => void vi.setSystemTime(Date.now() + 3_600_000), 60_000],
    ['one whose app is ended and started anew', async () => forgetBrokenOff(), 7000],
  ])('%s', async (_, end, heldUpFor) => {
    vi.useFakeTimers()
    void $_http.post('/x/order').catch(() => {})
    await vi.advanceTimersByTimeAsync(1)
    expect(isHeldUp()).toBe(true)
    const ended = end(take('order'))
    await vi.advanceTimersByTimeAsync(Math.max(heldUpFor - 100, 0))
    await ended
    expect(isHeldUp()).toBe(heldUpFor > 0)
    await vi.advanceTimersByTimeAsync(200)
    expect(isHeldUp()).toBe(false)
  })

  test('his own announcement that came so late that it was made again: whichever is answered first counts', async () => {
    vi.useFakeTimers()
    for (const first of [0, 1]) {
      const serving = startServing(customer('served'))
      // After 8.6 seconds without an answer a second try has been sent beside the first. The loop
      // lets each of the two be answered first: that confirms the customer, but the hold lasts
      // until the other one is answered too.
      await vi.advanceTimersByTimeAsync(8600)
      const tries = sent.splice(0)
      void tries[first]!.answer(null)
      expect([tries.length, await serving, isHeldUp()]).toEqual([2, 'confirmed', true])
      void tries[1 - first]!.answer(null)
      await vi.advanceTimersByTimeAsync(100)
      expect(isHeldUp()).toBe(false)
    }
  })

  test('who is chosen again while another one is announced, until no late try can put that one in his place', async () => {
    vi.useFakeTimers()
    await choose('next')
    await vi.advanceTimersByTimeAsync(8600)
    const [late, second] = sent.splice(0)
    await choose('served')
    // The second try is answered but the first is still open. If `served` were announced now, the
    // late try could reach the server afterwards and put `next` back in his place, so nothing is
    // sent until it has ended.
    void second!.answer(null)
    await vi.advanceTimersByTimeAsync(5000)
    expect([store.selectCustomer?.buyersNm, paths()]).toEqual(['served', []])
    void late!.answer(null)
    await vi.advanceTimersByTimeAsync(200)
    void take('selectBranch').answer(null)
    await vi.advanceTimersByTimeAsync(1)
    expect([store.selectCustomer?.buyersNm, shownToast.value?.title]).toEqual(['served', '切换客户成功\nserved'])
  })

  test('who goes back while another one is announced keeps his customer, for whom nothing is sent before the server serves him', async () => {
    vi.useFakeTimers()
    await choose('next')
    await vi.advanceTimersByTimeAsync(8600)
    const [late, second] = sent.splice(0)
    await vi.advanceTimersByTimeAsync(1)
    goBack()
    // The order is made while it is unclear whom the server serves. It waits until both tries for
    // the other customer have ended and `served` has been announced again.
    const order = $_http.post('/x/order')
    await vi.advanceTimersByTimeAsync(15_000)
    expect(paths(), 'the other one is not tried again').toEqual([])
    // The device already keeps the former customer again, while the user is told that his
    // confirmation is still awaited.
    expect([toValue(shownLoading.value?.title), storage.get('selectCustomer')?.buyersNm]).toEqual(['网络较慢，正在确认服务的客户', 'served'])
    void second!.answer(null)
    await vi.advanceTimersByTimeAsync(5000)
    expect(paths(), 'a late try may still put the other one in his place').toEqual([])
    void late!.answer(null)
    await vi.advanceTimersByTimeAsync(200)
    expect(paths()).toEqual(['selectBranch'])
    void take('selectBranch').answer(null)
    await vi.advanceTimersByTimeAsync(1)
    void take('order').answer(null)
    await order
    expect([store.selectCustomer?.buyersNm, shownToast.value, shownLoading.value]).toEqual(['served', undefined, undefined])
  })

  test('who goes back before the server serves his customer again is asked, and told, nothing more', async () => {
    vi.useFakeTimers()
    // He is set without an announcement, so the question first has to wait for `selectBranch`.
    store.changeSelectCustomer(customer('restored'))
    const untilBack = onPage(() => useUntilBack('已取消结算'))
    const check = untilBack(() => ask.get('/x/checkSettlement')).catch(() => 'given up')
    await vi.advanceTimersByTimeAsync(2500)
    expect(toValue(shownLoading.value?.title)).toBe('网络较慢，正在确认服务的客户')
    goBack()
    expect(await check).toBe('given up')
    await vi.advanceTimersByTimeAsync(1)
    expect(shownLoading.value).toBeUndefined()
    // The confirmation comes after the user has given up, so the question that waited for it must
    // not be sent any more.
    void take('selectBranch').answer(null)
    await vi.advanceTimersByTimeAsync(1000)
    expect(paths()).toEqual([])
  })

  test('who is served then talks over no refusal', async () => {
    vi.useFakeTimers()
    void $_http.post('/x/updateQuantity').catch(() => {})
    await vi.advanceTimersByTimeAsync(1)
    // The change of quantity is still on its way, so the announcement of `next` waits for its end.
    // Its refusal then comes just before the success of the switch, and has to stay on the screen.
    await choose('next')
    void take('updateQuantity').answer(null, 1, '库存不足')
    await vi.advanceTimersByTimeAsync(200)
    void take('selectBranch').answer(null)
    await vi.advanceTimersByTimeAsync(1)
    expect([store.selectCustomer?.buyersNm, shownToast.value?.title]).toEqual(['next', '库存不足'])
  })

  test('who is served then is named also after a choice that was undone', async () => {
    vi.useFakeTimers()
    await choose('next')
    goBack()
    expect(shownToast.value?.title).toBe('客户未切换')
    void take('selectBranch').answer(null)
    await vi.advanceTimersByTimeAsync(200)
    await choose('next')
    void take('selectBranch').answer(null)
    await vi.advanceTimersByTimeAsync(1)
    expect(shownToast.value?.title).toBe('切换客户成功\nnext')
  })

  test('a question holds up nobody', async () => {
    // This is a POST as well, but made through `ask`: that decides that it holds up nobody, not
    // the method.
    void ask.post('/x/getCart').catch(() => {})
    await settled()
    expect([paths().includes('getCart'), isHeldUp()]).toEqual([true, false])
  })
})

test('once a later try has been answered, the first one does not arrive after what follows', async () => {
  vi.useFakeTimers()
  await signIn('a')
  const locked = $_http.post('/x/lht/purchase/changeStatusEditing', undefined, { isPersistent: true })
  await vi.advanceTimersByTimeAsync(8600)
  // The second try settles the matter. The first is aborted, since arriving later it could undo a
  // change made in the meantime.
  void sent[1]!.answer(null)
  await locked
  expect(sent[0]!.isCalledBack).toBe(true)
})

test('an answer that comes between two tries is the last one', async () => {
  vi.useFakeTimers()
  await signIn('a')
  const locked = $_http.post('/x/lht/purchase/changeStatusEditing', undefined, { isPersistent: true })
  // At 8.2 seconds the second try is not yet out, at 8.6 it would be. The answer in between must
  // cancel it, so after another second there is still one call.
  await vi.advanceTimersByTimeAsync(8200)
  void sent[0]!.answer(null)
  await vi.advanceTimersByTimeAsync(1000)
  await locked
  expect(sent).toHaveLength(1)
})

test('who is served holds up what is bought for him, not the orders of others', async () => {
  await signIn('a')
  // He is never confirmed here, as `selectBranch` stays unanswered. Whatever is missing from the
  // sent paths is therefore held up for him.
  store.changeSelectCustomer(customer('kept'))
  const ofOthers = [
    'lht/order/queryOrder',
    'order/findDetail',
    'lht/order/changeOrderStatusLht',
    'outOfStock/pageList',
    'shareLog/front/saveShareLog',
  ]
  const forHim = ['lht/order/saveOrder', 'order/deleteRequestRedis', 'member/normalShoppingFlow/checkSettlement']
  const calls = [...ofOthers, ...forHim].map(path => $_http.post(path).catch(() => {}))
  await settled()
  expect(paths().sort()).toEqual(['changeOrderStatusLht', 'findDetail', 'pageList', 'queryOrder', 'saveShareLog', 'selectBranch'])
  // Ends the calls that are still waiting or open, so that the promise below can settle.
  clearSession()
  await Promise.all(calls)
})

// Each row gives how the customer came back, what the server says to his announcement, and who is
// served afterwards.
test.each([
  ['he is served no more', () => store.changeSelectCustomer(customer('kept')), '该客户已冻结', undefined],
  ['nor is he after a new login', () => {
    // The kept customers lie under the login and then the organisation, here "b" and 1, the same
    // that `signIn` sets.
    storage.set('newLoginList', { b: { 1: customer('kept') } })
    restoreCustomer(store.userInfo!)
  }, '该客户已冻结', undefined],
  ['but maintenance is no refusal', () => store.changeSelectCustomer(customer('kept')), 'GENERAL', 'kept'],
])('what is meant for a customer whom the server refuses is not done for nobody; %s', async (_, restore, msg, served) => {
  await signIn('b')
  restore()
  const order = $_http.post('/x/order').catch(reason => reason)
  const cart = $_http.post('/x/cart').catch(reason => reason)
  await settled()
  await take('selectBranch').answer(null, 1, msg)
  expect(await Promise.all([order, cart])).toEqual([expect.any(Error), expect.any(Error)])
  // Neither call was sent: without the customer they would have been carried out for nobody.
  expect([paths(), store.selectCustomer?.buyersNm]).toEqual([[], served])
  if (!served)
    return
  // The customer was kept, so a later order announces him again instead of failing at once.
  const later = $_http.post('/x/order')
  await settled()
  await take('selectBranch').answer(null)
  await take('order').answer(null)
  await later
})

test('who orders hears that his customer can\'t be confirmed, also when the app had asked for him by itself', async () => {
  vi.useFakeTimers()
  await signIn('a')
  store.changeSelectCustomer(customer('kept'))
  // The quiet question starts the announcement and the order joins it. The failure must still be
  // shown, because the user is waiting for the order.
  void quietly(ask.get('/x/getSales')).catch(() => {})
  const order = $_http.post('/x/order').catch(reason => reason)
  // The announcement is tried three times. Each round lets a try go out, breaks its line and waits
  // for the next one; after the third the order fails without having been sent.
  for (const pause of [500, 2000, 0]) {
    await vi.advanceTimersByTimeAsync(1)
    void take('selectBranch').loseLine()
    await vi.advanceTimersByTimeAsync(pause)
  }
  expect([await order, paths(), shownToast.value?.title]).toEqual([expect.any(Failure), [], '网络错误'])
})

test('why he is served no more is not talked over by what the server refuses for nobody', async () => {
  await signIn('a', customer('served'))
  const cart = onPage(() => useRecord(() => ask.get('/x/getCart')))
  void cart.refresh()
  await settled()
  // This refusal ends the service of the customer, and the cart is asked for again without one.
  // The second refusal only follows from the first, so the toast keeps the first, which names the
  // cause.
  await take('getCart').answer(null, 9, '该客户已冻结')
  await settled()
  await take('getCart').answer(null, 1, '请选择您要服务的客户')
  expect([cart.state, shownToast.value?.title]).toEqual(['failed', '该客户已冻结'])
})

// `needsData` turns an empty answer into a failure, so all three looks fail. A refusal is added
// below the success, while a broken line or an empty answer leaves the toast as it was.
test.each([
  ['is refused', (look: Sent) => look.answer(null, 1, '系统繁忙'), '操作成功\n系统繁忙'],
  ['gets no answer', (look: Sent) => look.loseLine(), '操作成功'],
  ['finds nothing', (look: Sent) => look.answer(null), '操作成功'],
])('a look at what has been done that %s does not talk over its success', async (_, end, said) => {
  await signIn('a')
  void $_msg('操作成功')
  const order = onPage(() => useRecord(() => ask.get('/x/findDetail', undefined, { needsData: true })))
  void order.refresh()
  await settled()
  await end(take('findDetail'))
  expect([order.state, shownToast.value?.title]).toEqual(['failed', said])
})

test('who goes back ends also what is asked after something else: his next try need not wait for it', async () => {
  await signIn('a')
  // The second question starts only after the first is answered, and still belongs to the step
  // that `untilBack` waits for. Going back has to abort it too.
  const examine = () => ask.get('/x/getPrice').then(() => ask.get('/x/getStock'))
  const untilBack = onPage(() => useUntilBack('商品未加入购物车', { backAfter: -1 }))
  const examined = untilBack(examine).catch(reason => reason)
  await settled()
  await take('getPrice').answer(null)
  const hanging = take('getStock')
  goBack()
  expect([await examined, hanging.isCalledBack]).toEqual([expect.any(CallDropped), true])
  // The new try starts from the first question again and does not join the one that was called
  // back.
  const again = untilBack(examine)
  await settled()
  await take('getPrice').answer(null)
  await take('getStock').answer('3')
  expect(await again).toMatchObject({ data: '3' })
})

test('who goes back from a step still gets what his page is loading', async () => {
  await signIn('a')
  const detail = onPage(() => useRecord(() => ask.get('/x/findDetail')))
  void detail.refresh()
  const price = onPage(() => useUntilBack('订单未提交', { backAfter: -1 }))(() => ask.get('/x/getPrice')).catch(() => 'given up')
  await settled()
  // This call is taken out and never answered. The page gets its data from the `findDetail` that
  // is asked anew after the user has gone back, so giving up the step does not cost the page its
  // record.
  take('findDetail')
  goBack()
  expect(await price).toBe('given up')
  await settled()
  await take('findDetail').answer('3')
  expect(detail).toMatchObject({ data: '3', loading: false })
})

test.each([
  ['goes on with him, whom the server may serve at any time', 0, 'next'],
  ['not once the server has refused him', 1, 'former'],
])('who starts the app anew while a customer is announced %s', async (_, code, served) => {
  await signIn('a', customer('former'))
  const serving = startServing(customer('next'))
  await settled()
  // During the announcement the two differ on purpose: the device keeps the next customer, whom
  // the server may already serve, while the running app still shows the former one. Only a refusal
  // puts the former back on the device.
  expect([storage.get('selectCustomer')?.buyersNm, store.selectCustomer?.buyersNm]).toEqual(['next', 'former'])
  await take('selectBranch').answer(null, code, '该客户已冻结')
  await serving
  expect([storage.get('selectCustomer')?.buyersNm, store.selectCustomer?.buyersNm]).toEqual([served, served])
})

test('an answer that comes after a log-out reaches nobody', async () => {
  await signIn('a')
  const record = $_http.get('/x/lht/user/record').catch(reason => reason)
  await settled()
  clearSession()
  await signIn('b')
  // The answer belongs to the session of "a", but "b" is signed in by now. It is dropped, so that
  // no data of the former user reaches him.
  await take('record').answer({ loginId: 'a' })
  expect(await record).toBeInstanceOf(CallDropped)
})

test('a report that a former session has left on its way ends no newer one', async () => {
  await signIn('a')
  const report = $_http.post('/x/userActiveLog/save').catch(reason => reason)
  await settled()
  await signIn('b')
  // The 401 concerns the session of "a". Were it taken for the current one, "b" would be logged
  // out.
  await take('save').answer(null, 401)
  expect([await report, store.token]).toEqual([expect.any(CallDropped), 'b'])
})

describe('what gets no answer for 20 seconds', () => {
  beforeEach(async () => {
    await signIn('a')
    vi.useFakeTimers()
  })

  // The second try goes out after 20 seconds. In the first row the original is answered at 25
  // seconds, in the second row the new try at 21; either way the other one is aborted and no third
  // follows.
  test.each([
    ['after 25 seconds', 0, 25_000],
    ['never, but the next try', 1, 21_000],
  ])('is asked once more beside the first, which may be answered %s', async (_, answered, after) => {
    const team = ask.post('/x/lht/user/getTeam')
    await vi.advanceTimersByTimeAsync(after)
    const tries = [...sent]
    void tries[answered]!.answer('team')
    expect([tries.length, (await team).data, tries[1 - answered]!.isCalledBack]).toEqual([2, 'team', true])
    await vi.advanceTimersByTimeAsync(60_000)
    expect(sent).toHaveLength(2)
  })

  test('fails after a minute, and is sent only once where it changes something', async () => {
    const failed = vi.fn()
    ask.post('/x/lht/user/getTeam').catch(failed)
    void change.post('/x/lht/user/saveTeam').catch(() => {})
    // At 59 seconds the question has not failed yet, and two seconds later it has. The change made
    // through `change` was sent once only, as a repeated try could carry it out twice.
    await vi.advanceTimersByTimeAsync(59_000)
    expect([failed.mock.calls.length, paths().filter(path => path === 'saveTeam').length]).toEqual([0, 1])
    await vi.advanceTimersByTimeAsync(2000)
    expect([failed.mock.calls.length, shownToast.value?.title]).toEqual([1, '网络超时，请稍后再试'])
  })
})

test('what the server leaves empty counts as left out, but for the places in a list', async () => {
  await signIn('a')
  const answer = $_http.get<object>('/x/front/order')
  await settled()
  await take('order').answer({ lines: null, buyer: { name: '沈', note: null }, days: [1, null, { price: null }] })
  // A null field disappears at any depth, but a null in a list keeps its place, so that the
  // positions stay right. `toStrictEqual` is needed because `toEqual` would let a field with the
  // value undefined pass.
  expect((await answer).data).toStrictEqual({ buyer: { name: '沈' }, days: [1, null, {}] })
})

test('an id is a text and a quantity a number, whichever the server sends', async () => {
  await signIn('a')
  const answer = $_http.get<object>('/x/front/cart')
  await settled()
  // The kind goes by the name of the field: ids become texts, also inside `skuIdList`, and "20"
  // becomes 20. `price` stays the text it was, and an empty quantity is left out rather than read
  // as 0.
  await take('cart').answer({ id: 1, skuIdList: [3, 'p4'], lines: [{ itemId: 5, quantity: '20', price: '2' }], stockQuantity: '' })
  expect((await answer).data)
    .toStrictEqual({ id: '1', skuIdList: ['3', 'p4'], lines: [{ itemId: '5', quantity: 20, price: '2' }] })
})
