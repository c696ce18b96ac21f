// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import LhtPopup from './LhtPopup.vue'
import { mayLose, stateOf } from './unsaved'

// Text of up to 15 characters that reads as a number is compared as that number, so "1,000.5" and
// "1000.50" both become 1000.5, and zero counts as empty. The 18 digits stay text: as numbers both
// would round to the same value.
test.each([
  ['2', 2, true],
  ['2', '2.00', true],
  ['1,000.5', '1000.50', true],
  ['', '0', true],
  [{ reason: undefined, isForever: false }, { reason: '' }, true],
  ['2', '20', false],
  ['330106199001011234', '330106199001011235', false],
  [['p1', 'p2'], ['p1'], false],
])('%j and %j are the same to who has entered them: %s', (before, after, isSame) => {
  expect(stateOf(before) === stateOf(after)).toBe(isSame)
})

// A boolean speaks for itself: `false` gives `true` at once, though its state differs from the one
// at the beginning.
test('a form that was begun with something unsaved asks no more once it has been saved', () => {
  expect(mayLose(stateOf(true), false)).toBe(true)
})

test('a panel asks before what was entered in it is thrown away, and about nothing else', async () => {
  const show = ref(true)
  const remark = ref('旧')
  const host = document.body.appendChild(document.createElement('div'))
  createApp(() => h(LhtPopup, {
    'title': '备注',
    'show': show.value,
    'onUpdate:show': (shown: boolean) => { show.value = shown },
    'entered': () => remark.value,
  })).mount(host)
  const tap = async (button: string) => {
    await nextTick()
    document.querySelector<HTMLElement>(button)!.click()
    // A timer runs after the pending promises, so the question or the closing has taken effect
    // before the next step.
    await new Promise(resolve => setTimeout(resolve))
  }
  const open = async () => {
    show.value = true
    await nextTick()
  }
  await tap('[aria-label="关闭"]')
  expect(show.value).toBe(false)

  await open()
  remark.value = '新'
  await tap('[aria-label="关闭"]')
  await tap('[role="alertdialog"] footer button')
  expect(show.value).toBe(true)
  await tap('[aria-label="关闭"]')
  await tap('[role="alertdialog"] .confirm')
  expect(show.value).toBe(false)

  // The remark still differs from the first one; no question may come, because the comparison
  // starts anew with each opening.
  await open()
  await tap('[aria-label="关闭"]')
  expect(show.value, 'opened anew').toBe(false)
})
