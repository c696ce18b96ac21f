// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { isUpdate } from './update'

// "2.1.0" counts as 210 and "2.1.10" as 2110, so 300 is older; an empty versionCode leaves the
// decision to updateCoerce.
test.each([
  ['2.1.0', '210', true, false],
  ['2.1.0', '211', false, true],
  ['2.1.10', '300', true, false],
  ['2.1.0', '', true, true],
  ['2.1.0', '', false, false],
])('installed %s, offered "%s", forced %s: %s', (installed, versionCode, updateCoerce, update) => {
  expect(isUpdate(installed, { versionCode, updateCoerce })).toBe(update)
})
