/*
 * Checks that secrets are masked by the name of their field, and that the present token is masked
 * wherever it stands.
 */
import { expect, test } from 'vitest'
import { withoutSecrets } from './secrets'

// An escaped quote does not end a value, and a bare number becomes a quoted mask.
test.each([
  ['{"x-access-token-header":"a\\"b","name":"沈知夏"}', '{"x-access-token-header":"******","name":"沈知夏"}'],
  ['{"password2": 123456, "list":[{"ticket":"t"}]}', '{"password2": "******", "list":[{"ticket":"******"}]}'],
  ['/saveCIdAndToken?cId=7&token=abc&time=1', '/saveCIdAndToken?cId=7&token=******&time=1'],
  ['sent k3y! to /a?id=7', 'sent ****** to /a?id=7'],
])('%s is shown as %s', (text, shown) => {
  expect(withoutSecrets(text, 'k3y!')).toBe(shown)
})
