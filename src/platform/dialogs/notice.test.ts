// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { dialog } from './dialog'
import { hideLoading, showLoading } from './loading'
import { toast } from './toast'

/**
 * The text of the whole page, read without waiting for a tick: a notice has to stand in the
 * document as soon as the call returns.
 */
const shown = () => document.body.textContent!.trim()

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.runAllTimers()
  // No toast's timer ends a loading indicator, so one that a test leaves open has to be closed
  // here.
  hideLoading()
})

test('a newer toast stays for its own time', () => {
  toast({ title: '一' })
  vi.advanceTimersByTime(1000)
  toast({ title: '二' })
  vi.advanceTimersByTime(1000)
  expect(shown()).toBe('二')
  vi.advanceTimersByTime(500)
  expect(shown()).toBe('')
})

test('a toast closes the loading indicator, whose hiding leaves the toast', () => {
  showLoading({ title: '登录中' })
  toast({ title: '密码错误' })
  hideLoading()
  expect(shown()).toBe('密码错误')
})

test('an old toast does not take a new loading indicator with it', () => {
  toast({ title: '已保存' })
  showLoading({ title: '加载中' })
  // Far beyond the toast's 1500 ms, so its timer has fired by now and must have spared the
  // indicator.
  vi.advanceTimersByTime(5000)
  expect(shown()).toBe('加载中')
})

test('a toast stands above an open question, which stays readable', async () => {
  toast({ title: '网络异常' })
  const isHigh = () => document.querySelector('.notice')!.matches('.high')
  expect(isHigh()).toBe(false)
  const answer = dialog({ content: '要继续吗？' })
  await nextTick()
  expect(isHigh()).toBe(true)
  document.querySelector<HTMLElement>('.confirm')!.click()
  await answer
  expect(isHigh()).toBe(false)
})
