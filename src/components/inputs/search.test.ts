// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import Search from './Search.vue'

// The pause is measured by timers, so the tests move the clock themselves.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** On a page that hands back what it is told. */
function searchBox(props = {}) {
  // Keeps both kinds of events in one list, so that their order can be checked too.
  const told: string[] = []
  // Comes back as `defaultValue`, the way a page would return the text it was told.
  const known = ref('')
  const host = document.createElement('div')
  createApp(() => h(Search, {
    ...props,
    defaultValue: known.value,
    onInput: (text) => {
      known.value = text
      told.push(`input ${text}`)
    },
    onSearchSubmit: text => told.push(`submit ${text}`),
  })).mount(host)
  const field = host.querySelector('input')!
  const type = (text: string) => {
    field.value = text
    field.dispatchEvent(new Event('input'))
  }
  const submit = () => host.querySelector('form')!.dispatchEvent(new Event('submit'))
  return { told, field, type, submit }
}

// The second change at 299 ms starts the pause anew: nothing is told until 300 ms after it, and
// then the trimmed 'ab' alone.
test('typing is told once, when it pauses', () => {
  const { told, type } = searchBox()
  type('  a')
  vi.advanceTimersByTime(299)
  type('  ab ')
  vi.advanceTimersByTime(299)
  expect(told).toEqual([])
  vi.advanceTimersByTime(1)
  expect(told).toEqual(['input ab'])
})

// The page is told 'ab' and hands that back; written into the field, it would swallow the blank
// and join the next word to this one.
test('the blank before the next word stays', async () => {
  const { field, type } = searchBox()
  type('ab ')
  vi.advanceTimersByTime(300)
  await nextTick()
  expect(field.value).toBe('ab ')
})

test('without a delay every change is told, also to an empty text', () => {
  const { told, type } = searchBox({ debounceTime: 0 })
  type('a')
  type('')
  expect(told).toEqual(['input a', 'input '])
})

// Submitting does not cancel the pending pause: the input is still told afterwards, so a page must
// expect it after the submit.
test('the search key does not wait for the pause', () => {
  const { told, type, submit } = searchBox()
  type('ab')
  submit()
  expect(told).toEqual(['submit ab'])
  vi.advanceTimersByTime(300)
  expect(told).toEqual(['submit ab', 'input ab'])
})
