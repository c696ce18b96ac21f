// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import { pageStack } from '../pages'
import { pickAction } from './action-picker'
import { dialog } from './dialog'
import { behindMask } from './loading'
import NoticeBox from './NoticeBox.vue'
import { toast } from './toast'

// One box serves all these tests, and the toasts live in module state, so whatever one test leaves
// on the screen would reach the next.
createApp(NoticeBox).mount(document.body.appendChild(document.createElement('div')))
const box = () => document.querySelector('.notice')
/**
 * Vue redraws only in the next tick, so a read straight after a change would still find the old
 * text. No box at all counts as empty text.
 */
async function shown() {
  await nextTick()
  return box()?.textContent ?? ''
}

beforeEach(() => void vi.useFakeTimers())
// Lets each toast run out, so that the next test begins without one.
afterEach(() => void vi.runAllTimers())

test('a newer toast stays for its own time', async () => {
  toast({ title: '一' })
  vi.advanceTimersByTime(1000)
  toast({ title: '二' })
  vi.advanceTimersByTime(1000)
  expect(await shown()).toBe('二')
  // This brings the clock to 2500 ms: the second toast began at 1000 and lasts 1500. The first
  // one's timer fired at 1500 and had to leave it alone.
  vi.advanceTimersByTime(500)
  expect(await shown()).toBe('')
})

test('what is said before, during and after waiting can be read, and the page stays covered while it waits', async () => {
  let arrive = () => {}
  const answer = new Promise<void>((resolve) => { arrive = resolve })
  toast({ title: '请核对' })
  const waiting = behindMask(answer)
  expect(await shown()).toBe('请核对')
  expect(box()!.matches('.mask')).toBe(true)
  vi.advanceTimersByTime(1500)
  expect(await shown()).toBe('加载中')
  // Said while the page still waits. Its 1500 ms don't pass on the stopped clock, so it must still
  // be there once the waiting is over.
  toast({ title: '密码错误' })
  arrive()
  await waiting
  expect(await shown()).toBe('密码错误')
  expect(box()!.matches('.mask')).toBe(false)
})

test.each([
  ['a question', () => dialog({ content: '是否离开？' }), '.confirm'],
  ['a choice', () => pickAction(['重新填写']), '[role="dialog"] button'],
])('%s that is asked while the page waits can be answered, and the page is covered again afterwards', async (_, ask, button) => {
  let arrive = () => {}
  const waiting = behindMask(new Promise<void>((resolve) => { arrive = resolve }))
  const answer = ask()
  await nextTick()
  // A mask that stayed would keep the user from the very question he has to answer.
  expect(box()!.matches('.mask')).toBe(false)
  document.querySelector<HTMLElement>(button)!.click()
  await answer
  await nextTick()
  expect(box()!.matches('.mask')).toBe(true)
  arrive()
  await waiting
})

test('what a page beneath asks uncovers no page that waits', async () => {
  void pageStack.start({ entry: 'list', windowOf: () => ({}), load: () => ({}) })
  // Has to be read before the form opens, while the list is still on top.
  const beneath = pageStack.top.value
  void pageStack.open('form')
  let arrive = () => {}
  const waiting = behindMask(new Promise<void>((resolve) => { arrive = resolve }))
  const answer = dialog({ content: '是否继续？' }, beneath)
  await nextTick()
  expect(box()!.matches('.mask')).toBe(true)
  // A scripted click reaches the button even though its page is covered.
  document.querySelector<HTMLElement>('.confirm')!.click()
  await answer
  arrive()
  await waiting
})

test('a toast stands above an open question, which stays readable', async () => {
  toast({ title: '网络异常' })
  await nextTick()
  expect(box()!.matches('.high')).toBe(false)
  const answer = dialog({ content: '要继续吗？' })
  await nextTick()
  expect(box()!.matches('.high')).toBe(true)
  document.querySelector<HTMLElement>('.confirm')!.click()
  await answer
  await nextTick()
  expect(box()!.matches('.high')).toBe(false)
})
