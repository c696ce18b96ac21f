// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import LhtPopup from './LhtPopup.vue'

// Text typed into a remark holds the panel open against a tap beside it; text typed into a search
// does not.
test.each([
  ['a remark', true, () => h('textarea')],
  ['a search', false, () => h('form', { role: 'search' }, h('input'))],
])('whether a panel with %s that was typed there stays open after a tap beside it: %s', async (_, isHeld, content) => {
  const show = ref(true)
  const host = document.createElement('div')
  createApp(() => h(LhtPopup, { 'show': show.value, 'onUpdate:show': (shown: boolean) => { show.value = shown } }, content)).mount(host)
  await nextTick()
  const tapBeside = () => host.querySelector<HTMLElement>('.van-overlay')!.click()
  host.querySelector('textarea, input')!.dispatchEvent(new Event('input', { bubbles: true }))
  await nextTick()
  tapBeside()
  expect(show.value).toBe(isHeld)

  // Closing and opening again must forget what was typed, so that even the remark no longer holds
  // the panel.
  show.value = false
  await nextTick()
  show.value = true
  await nextTick()
  tapBeside()
  expect(show.value, 'it is only coming').toBe(true)
  // Taps are ignored while the panel is still coming, so the tap is repeated until one closes it.
  await vi.waitFor(() => {
    tapBeside()
    expect(show.value, 'opened anew').toBe(false)
  })
})
