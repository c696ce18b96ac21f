/*
 * Checks the query that a chosen state and progress turn into, and the badge text on both sides of
 * its limit of 99.
 */
import { expect, test } from 'vitest'
import { badgeText, stateCondition } from './order-states'

// Without a progress, null or '', the query holds the state alone. With one, the fields that don't
// apply are sent as blanks.
test.each([
  ['WAIT_PAY', null, { processStatCode: 'WAIT_PAY' }],
  ['SEND', '', { processStatCode: 'SEND' }],
  ['SEND', 'PART_SEND', { processStatCode: 'SEND', childState: 'PART_SEND', isViewSign: 'N', signState: '' }],
  ['SEND', 'FINISH_SIGN', { processStatCode: 'SEND', childState: '', isViewSign: '', signState: 'FINISH_SIGN' }],
  ['WAIT_SEND', 'PART_DISTRIBUTION', { processStatCode: 'WAIT_SEND', childState: 'PART_DISTRIBUTION', isViewSign: '', signState: '' }],
] as const)('state %s, progress %s', (state, progress, condition) => {
  expect(stateCondition(state, progress)).toEqual(condition)
})

test.each([[0, ''], [99, '99'], [100, '99+']])('%i orders show "%s"', (count, badge) => {
  expect(badgeText(count)).toBe(badge)
})
