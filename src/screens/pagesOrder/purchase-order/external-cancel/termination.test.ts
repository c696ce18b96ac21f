/*
 * Checks that '其他' needs a text that is not blank, and that an awaited line needs no reason and
 * sends the text without the chosen one.
 */
import { expect, test } from 'vitest'
import { hasReason, terminationOf } from './termination'

test('a termination says why', () => {
  const answers = { reason: '其他', text: ' ', isAwaited: false } as const
  expect([hasReason(answers), hasReason({ ...answers, isAwaited: true }), hasReason({ ...answers, reason: '资质过期' })]).toEqual([false, true, true])
  expect(terminationOf({ ...answers, text: '停产' })).toEqual({ cancelMsg: '其他停产', isConfirmFlag: 'N' })
  expect(terminationOf({ ...answers, text: '停产', isAwaited: true })).toEqual({ cancelMsg: '停产', isConfirmFlag: 'Y' })
})
