// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import ConfirmModal from './ConfirmModal.vue'

/**
 * Plays the page around the modal: it keeps `visible` as `v-model` would and notes the events in
 * the order in which they come.
 */
async function open(props = {}) {
  const visible = ref(true)
  const told: string[] = []
  const host = document.createElement('div')
  createApp(() => h(ConfirmModal, {
    ...props,
    'visible': visible.value,
    'onUpdate:visible': (value) => { visible.value = value },
    'onConfirm': () => told.push('confirm'),
    'onHide': () => told.push('hide'),
  })).mount(host)
  await nextTick()
  return { host, told, visible }
}

// Confirming tells "confirm" and then "hide"; the other ways out tell "hide" twice. With
// `maskClick` off, a tap beside it tells nothing and the modal stays.
test.each([
  ['the confirm button', '.confirm', {}, ['confirm', 'hide'], false],
  ['the cancel button', 'footer button', {}, ['hide', 'hide'], false],
  ['the close mark', '.close', { showClose: true }, ['hide', 'hide'], false],
  ['a tap beside it', '.dimmed', {}, ['hide', 'hide'], false],
  ['a tap beside it that it ignores', '.dimmed', { maskClick: false }, [], true],
])('after %s the page has been told what happened', async (_, target, props, expected, staysOpen) => {
  const { host, told, visible } = await open(props)
  host.querySelector(target)!.dispatchEvent(new MouseEvent('click', { bubbles: true }))
  // The new `visible` reaches the modal only with the next rendering, so the page's content is
  // looked at after it.
  await nextTick()
  expect(told).toEqual(expected)
  expect(visible.value).toBe(staysOpen)
  expect(Boolean(host.querySelector('.dialog'))).toBe(staysOpen)
})
