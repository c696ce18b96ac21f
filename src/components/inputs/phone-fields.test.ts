// @vitest-environment jsdom
import type { Component } from 'vue'
import { describe, expect, test } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import PhoneField from '@/components/credentials/PhoneField.vue'
import PhoneInput from './PhoneInput.vue'
import PhoneRow from './PhoneRow.vue'

const full = '13900008899'

// The three components must behave alike, so each goes through the same cases.
describe.each<[string, Component]>([
  ['a bare field', PhoneInput],
  ['a field of the login', PhoneField],
  ['a row of a form', PhoneRow],
])('%s with a whole phone number', (_, component) => {
  // The numbers are the caret after the change and the caret expected at the end. A 5 typed at
  // place 3 leaves the caret at 4; taking it back returns it to 3. A pasted number is kept and
  // stripped of +86, blanks and dash.
  test.each([
    ['a digit typed at its end', `${full}5`, 12, full, 11],
    ['a digit typed within it', '139500008899', 4, full, 3],
    ['another number pasted in its place', '+86 138 1111-2222', 17, '13811112222', 11],
  ])('%s', async (_, text, caret, expected, place) => {
    const phone = ref(full)
    // The host has to be in the document, as a detached field cannot take the focus.
    const host = document.body.appendChild(document.createElement('div'))
    const take = (changed: string) => { phone.value = changed }
    const app = createApp(() => h(component, { 'modelValue': phone.value, 'onUpdate:modelValue': take }))
    app.mount(host)
    const field = host.querySelector('input')!
    field.focus()
    field.value = text
    // Set by hand before the event, because the caret tells where a digit was typed.
    field.setSelectionRange(caret, caret)
    field.dispatchEvent(new Event('input', { bubbles: true }))
    await nextTick()
    expect([phone.value, field.value, field.selectionStart]).toEqual([expected, expected, place])
    app.unmount()
  })
})
