// @vitest-environment jsdom
import type { UserInfo } from '@/records/people/user'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Failure } from '@/platform/failure'
import { useSendOnce } from './send-once'
import { store } from '../store'
import { keepTry } from './tries'
import { $_msg } from '../util/toast'

let isClosed = false
let isUnderstood = true
const same = <Answer>(answer: Promise<Answer>) => answer
let isHeld = () => false
vi.mock('../navigation', () => ({
  usePage: () => ({
    route: 'orders',
    isClosed: () => isClosed,
    // A closed page here is one to which the user does not come back, so the words of `elsewhere`
    // are said.
    onceInFront: async (go: () => unknown) => isClosed ? undefined : go(),
    behindMask: same,
    // True stands for the confirming button: the former try is enough. False lets the new one go
    // out.
    dialog: async () => isUnderstood,
    after: (_: number, step: () => void) => void setTimeout(step),
  }),
}))
vi.mock('@/platform/pages', async original => ({
  ...await original<object>(),
  useBackCloses: (isOpen: () => boolean) => { isHeld = isOpen },
}))
vi.mock('../util/toast', () => ({ $_msg: vi.fn() }))
beforeEach(() => { store.userInfo = { loginId: 'a', defaultOrg: { orgId: '1' } } as UserInfo })
afterEach(() => {
  isClosed = false
  localStorage.clear()
  vi.resetAllMocks()
  vi.useRealTimers()
})

test.each([
  ['the answer comes', async () => 'refused as incomplete'],
  ['the answer is lost and looked for', () => Promise.reject(new Failure('网络错误'))],
])('who has left the page learns what the answer says, not that all is well, when %s', async (_, request) => {
  // Not awaited, because `accept` never settles on a closed page. The page closes only inside the
  // request, since a page closed before the call is refused at once.
  void useSendOnce()(() => {
    isClosed = true
    return request()
  }, { look: async () => 'refused as incomplete', elsewhere: answer => answer })
  await vi.waitFor(() => expect(vi.mocked($_msg).mock.calls.map(([said]) => said)).toEqual(['refused as incomplete']))
})

test('what the server is still at when the line breaks is not said to be missing, and not sent a second time', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const sendOnce = useSendOnce()
  const request = vi.fn(() => Promise.reject(new Failure('网络错误')))
  const said = () => vi.mocked($_msg).mock.calls.map(([text]) => text)
  /** What the looks find, one after another. */
  async function send(...found: (string | undefined)[]) {
    const sent = sendOnce(request, { look: async () => found.shift(), success: 'done' })
    await vi.runAllTimersAsync()
    return [(await sent).outcome, found.length]
  }

  // The looks come after pauses of 500, 2000 and 4000 ms. The first two find nothing, and the user
  // hears nothing until the third finds the order.
  expect(await send(undefined, undefined, 'order')).toEqual(['accepted', 0])
  expect(said()).toEqual(['done'])
  // Three empty looks give "refused", yet the try stays in storage under the page's address. The
  // next call finds it there, and its first look brings the order: two requests for three calls.
  expect(await send(undefined, undefined, undefined)).toEqual(['refused', 0])
  expect(said().at(-1)).toContain('提交未成功')
  expect(await send('order')).toEqual(['accepted', 0])
  expect(request).toHaveBeenCalledTimes(2)
})

test.each([
  ['is not sent again', true, 0, 'there'],
  ['is sent a second time when the user wants that', false, 1, 'second'],
])('what has arrived while the app was ended %s', async (_, isEnough, times, answer) => {
  isUnderstood = isEnough
  // The look must get the clue kept with the former try. With the new call's 'too many' it would
  // find nothing.
  const look = async (_: number, reason: string) => reason === 'broken' ? 'there' : undefined
  const returned = { about: 'return of order 1', clue: 'broken', look }
  // A request that never settles leaves its try in storage, as an ended app would. This sender
  // stays busy for good, so the next call needs its own.
  void useSendOnce()(() => new Promise(() => {}), returned)
  await vi.waitFor(() => expect(localStorage.getItem('unsentForms')).toContain('order 1'))
  const again = vi.fn(async () => 'second')
  const sent = await useSendOnce()<string, string>(again, { ...returned, clue: 'too many' })
  expect(sent).toEqual({ outcome: 'accepted', answer })
  expect(again).toHaveBeenCalledTimes(times)
})

test('nobody waits for what was sent long ago', async () => {
  const about = 'gift of coupon 1'
  // 60 000 ms is more than the 6500 ms (500 + 2000 + 4000) that the server has to finish, so one
  // empty look is enough and the new one goes out.
  keepTry(about, { sentAt: Date.now() - 60_000, clue: 3 })
  const look = vi.fn(async () => undefined)
  expect(await useSendOnce()(async () => 'given', { about, look })).toEqual({ outcome: 'accepted', answer: 'given' })
  expect(look).toHaveBeenCalledOnce()
})

test('the way back does nothing while something is sent', async () => {
  let answer = () => {}
  const sent = useSendOnce()(() => new Promise<void>((resolve) => { answer = resolve }), { success: '提交成功' })
  // The search for a former try is awaited first, so the hold begins a little after the call.
  await vi.waitFor(() => expect(isHeld()).toBe(true))
  answer()
  await sent
  expect([isHeld(), vi.mocked($_msg).mock.calls]).toEqual([false, [['提交成功']]])
})

test('the page goes on before it hears another tap on the button that has sent it', async () => {
  const tap = vi.fn()
  // The tap's timer is set while the request runs. If the sender waited on a timer of its own
  // before it resolved, the tap would come first.
  await useSendOnce()(async () => void setTimeout(tap))
  expect(tap).not.toHaveBeenCalled()
})
